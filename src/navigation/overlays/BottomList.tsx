import { useEffect, useRef } from 'react';
import { View } from 'react-native';

import { BaseBottomSheet } from '../../baseComponents/BottomSheet/BaseBottomSheet';
import type { SheetHandle } from '../../baseComponents/BottomSheet/sheetTypes';
import { BottomListItem } from '../../baseComponents/v4.5/List/BottomListItem';
import { useModalStore } from '../../store/modalStore';

/** The menu of actions that features hand to `showBottomList`. Its rows close it themselves. */
export function BottomList() {
  const list = useModalStore((state) => state.bottomList);
  const { hideBottomList } = useModalStore((state) => state.actions);
  const sheet = useRef<SheetHandle>(null);
  const isOpen = list?.isOpen ?? false;
  useEffect(() => {
    if (!isOpen) sheet.current?.close();
  }, [isOpen]);
  const rows = list?.data ?? [];
  return (
    <BaseBottomSheet
      modalizeRef={sheet}
      isOpen={isOpen}
      modalStyle={list?.modalStyle}
      closeOnOverlayTap={list?.closeOutSide ?? true}
      onClose={hideBottomList}
      scrollViewProps={{ showsVerticalScrollIndicator: list?.showsVerticalScrollIndicator ?? false }}
      ContentComponent={
        list?.CustomComponent ?? (
          <View>
            {list?.ListHeaderComponent}
            {rows.map((row, index) => (
              <BottomListItem
                key={`MenuItem_${row.title}`}
                index={index}
                total={rows.length}
                isV45={list?.isV45}
                isShowPartTwo={list?.isShowPartTwo}
                {...row}
              />
            ))}
          </View>
        )
      }
    />
  );
}
