// Names and posts in both languages. No two posts are the same.
import type { Random } from './random.ts';

const list = (text: string) => text.split(', ');
// oxfmt-ignore
const names = {
  en: {
    first: list('Grace, Oliver, Hannah, Daniel, Priya, Marcus, Ella, Tom, Ruth, Samuel, Nadia, Leo, Clara, Ben, Maya, Owen, Ivy, Jonas, Zoe, Adam, Amara, Felix, Joan, Mateo'),
    last: list('Whitfield, Carter, Okafor, Lindqvist, Hughes, Patel, Moreno, Bennett, Kowalski, Reid, Fischer, Grant, Sato, Doyle, Marsh, Novak, Osei, Walsh, Demir, Laurent'),
  },
  vi: {
    first: list('Nguyễn, Nguyễn, Nguyễn, Trần, Trần, Lê, Lê, Phạm, Hoàng, Huỳnh, Phan, Vũ, Võ, Đặng, Bùi, Đỗ, Hồ, Ngô, Dương, Lý'),
    last: list('Thị Lan, Minh Anh, Thu Hà, Ngọc Mai, Thanh Trúc, Khánh Linh, Bảo Ngọc, Phương Thảo, Mỹ Duyên, Văn Hùng, Quốc Bảo, Đức Anh, Hoàng Nam, Tuấn Kiệt, Gia Huy, Hải Đăng, Minh Quân, Trung Hiếu'),
  },
};
// oxfmt-ignore
const slots = {
  en: { street: list('Mill Lane, Harbour Street, Station Road, Orchard Row'), month: list('March, May, September, October') },
  vi: { street: list('Lê Lợi, Trần Phú, Nguyễn Huệ, Hai Bà Trưng'), month: list('ba, năm, chín, mười') },
};

// How a post opens, what it tells and how it closes: within a topic any row goes with any other.
// oxfmt-ignore
const texts = {
  en: {
    food: {
      open: ['Tried to copy the noodle soup from the place on {street}.', 'Finally cooked my grandmother’s fish stew by myself.', 'Dinner for {n} people, in a kitchen made for one.', 'Our supper club met again last night.', 'First loaf this year that didn’t collapse.',
        'Made dumplings with the kids from next door.', '**Cheap dinner challenge**, week {n}.', 'Leftover rice, two eggs and whatever was in the fridge.', 'Tested the lentil curry that {user} posted.', 'Tomatoes were nearly free at the market, so I made sauce all afternoon.'],
      more: ['Half of it was gone before I found my phone.', 'More ginger than you think, less salt than you think.', 'My daughter asked for seconds, which never happens.', 'The whole thing cost less than a sandwich in town.', 'It took {n} minutes longer than planned, and nobody complained.',
        'The first try was a disaster, this one was **perfect**.', 'I followed [this recipe](https://example.com/recipes/{n}) and changed almost everything.', 'No photo, we were too hungry.', 'Next time I’ll double the garlic.', 'The kitchen looks like a crime scene.'],
      close: ['Recipe in the comments if anyone wants it.', 'What should I try next?', 'Who’s hosting next week?', 'Would do it again tomorrow.', 'Tell me I’m not the only one who eats standing up. :smile:',
        'There’s some left, come by before eight.', '{user}, this one’s for you.', 'How do you all manage on a weekday?', '#weeknightdinner', 'What I’d buy again:\n\n- fresh dill\n- good rice\n- a second pot'],
    },
    running: {
      open: ['{n} km along the river before breakfast.', 'Back in running shoes after three weeks off.', 'Long run done, half marathon in {month} booked.', 'Rain all morning, so we ran anyway.', 'New personal best on the hill behind {street}.',
        'First run with the Tuesday group.', 'Intervals today: **{n} × 400 m**, no mercy.', 'Planned an easy jog, then {user} turned up.', 'Couldn’t sleep, so I was out at five.', 'My shortest run this month, and my favourite.'],
      more: ['Legs are tired, head is clear.', 'Kept the pace slow, and for once it felt easy.', 'The last kilometre was pure stubbornness.', 'Saw a heron and forgot to look at my watch.', 'My knee behaved the whole way.',
        'Pace doesn’t matter, says the person who checked it {n} times.', 'The route is [here](https://example.com/routes/{n}) if you like it flat.', 'A dog joined me for the middle part.', 'Headwind in both directions, as always.', 'Somebody from this group waved, and I was too out of breath to wave back.'],
      close: ['Same time on Saturday?', 'How do you keep going in winter?', 'Thanks for the push, everyone. :muscle:', 'My shoes are done. What are you all wearing?', 'Rest day tomorrow, promise.',
        'Next stop: pancakes.', '{user}, you owe me a rematch.', 'Slow is fine, as long as it’s often.', '#slowrunnersclub', 'Plan for the week:\n\n- Tuesday: easy\n- Thursday: hills\n- Sunday: long and slow'],
    },
    photography: {
      open: ['Fog over {street} at six this morning.', 'Spent the evening at the harbour, waiting for the last light.', 'Took only the old 50 mm out today.', 'Second roll of film, and this time it wasn’t blank.', 'Waited {n} minutes for one person in a red coat.',
        'Street portraits with {user} this afternoon.', 'One picture a day, day {n}.', 'My father’s camera still works.', 'Went out for the bridge, came back with pigeons.', 'Golden hour lasted about four minutes.'],
      more: ['I nearly deleted this frame.', 'Straightened a little, nothing else.', 'The light did all the work.', 'My hands were too cold to change anything, so it stayed at f/8.', 'The shadows are a bit blue, and I like them that way.',
        '**No filter**, just luck.', 'Half the frames are blurred, this one only a bit.', 'Somebody asked what I was photographing. Good question.', 'The trick is from [this guide](https://example.com/light).', 'Black and white hides a lot of mistakes.'],
      close: ['Would you crop it tighter?', 'Colour or black and white?', 'Honest opinions, please.', 'Photo walk on Sunday, who’s coming?', 'Is it good enough to print?',
        '{user}, your turn. :camera:', 'I should get up early more often.', 'Now I need a bigger wall.', '#goldenhourclub', 'In the bag today:\n\n- one body\n- one lens\n- two sandwiches'],
    },
    parents: {
      open: ['Night {n} of “just one more story”.', 'School called: he’s fine, his trousers are not.', 'We made it through the first week of nursery.', 'My son has decided that he only eats round food.', 'Three birthday parties in one weekend.',
        'She tied her own shoes this morning.', 'Lost tooth, found tooth, lost tooth again.', 'Swimming lessons start in {month}, and I’m the nervous one.', 'The baby slept **six hours** in a row.', 'Tried the morning chart that {user} recommended.'],
      more: ['I’ve never been so proud and so tired.', 'Nobody cried, except me, briefly.', 'I’ve warmed up the same coffee {n} times.', 'Grandma laughed for ten minutes.', 'I’m writing it down for when they’re twenty.',
        'The internet has {n} opinions about it, my mother has more.', '[This article](https://example.com/calm-mornings) helped a bit.', 'Big sister had a lot of advice.', 'It won’t last, but I’ll take it.', 'We were only a little late for everything else.'],
      close: ['Does it get easier?', 'How do you handle this at home?', 'Small wins. :heart:', 'Anyone up for the playground at four?', 'Please tell me yours do this too.',
        '{user}, you were right.', 'I’m going to bed at eight myself tonight.', 'Ask me again tomorrow.', '#parentsofsmallpeople', 'Still looking for:\n\n- rain boots, size 27\n- a babysitter for Fridays\n- my keys'],
    },
    books: {
      open: ['Finished it at two in the morning, no regrets.', 'Our book club picked a novel of 700 pages.', 'Found a signed copy in the shop on {street}.', 'Gave up after {n} chapters, then went back.', 'Read it in the bath, dropped it in the bath.',
        'Third detective story this month.', 'Took the thinnest book from the pile, and it flattened me.', 'Listened to this one on the way to work.', 'Borrowed it from {user} and don’t want to give it back.', 'Reread my favourite from school.'],
      more: ['The middle drags, the ending pays for it.', 'I liked the aunt more than the hero.', 'Not one likeable person in it, and I couldn’t stop.', 'I wrote down something from almost every page.', 'You forget that it’s a translation.',
        'It’s **much** funnier than the cover.', 'I guessed the ending, and it still hurt.', 'The first chapter is [free to read](https://example.com/first-chapter).', 'I missed my stop because of it.', 'There’s a family tree at the front, and you’ll need it.'],
      close: ['What are you reading right now?', 'I’ll lend it to the first who asks.', 'Does the second part hold up?', 'We meet on Thursday, tea is on me. :coffee:', 'Now I need something light.',
        'Don’t spoil the last chapter for {user}.', 'Four stars, one missing for the epilogue.', 'Has anyone seen the film?', '#onemorechapter', 'Next on the pile:\n\n- something short\n- something old\n- something from the library'],
    },
    gardening: {
      open: ['Sowed the beans in {month}, against all advice.', 'The courgettes doubled in size overnight.', 'Planted {n} tulip bulbs before the rain came.', 'Our balcony on {street} is officially a jungle.', 'My lemon tree has its first flower.',
        'Spent the morning turning the compost.', 'Swapped seeds with {user} over the fence.', 'The roses survived my pruning.', 'Moved the herbs to the kitchen window.', 'Dug up half the lawn for vegetables.'],
      more: ['I still have soil under my nails.', 'The snails are winning, {n} to nil.', 'I talk to the plants now, it seems to help.', 'More sun this year, or more luck.', 'The man next door gave advice I hadn’t asked for, and he was right.',
        '**Never** water at noon, I’ve learnt.', 'A robin supervised the whole thing.', 'My back will have opinions tomorrow.', 'It looked easier in the video.', 'For once I stuck to [the calendar](https://example.com/sowing).'],
      close: ['What’s growing at your place?', 'Any cure for greenfly without chemicals?', 'Spare seedlings on my doorstep, help yourselves. :seedling:', 'Fingers crossed for no frost.', 'Is it too late to sow carrots?',
        '{user}, do you still have my spade?', 'Photos when it looks less like a building site.', 'I’m calling it a success.', '#balconygardeners', 'To do before the weekend:\n\n- stakes\n- slug fence\n- apologise to the lawn'],
    },
    programming: {
      open: ['The bug was a missing `await`.', 'Deleted {n}00 lines today.', 'My first change to an open source project got merged.', 'Spent the morning on a test that fails only on Fridays.', 'My side project finally runs on a real server.',
        'Learnt SQL window functions this week.', 'Paired with {user} on the login page.', 'Rewrote the script that nobody dared to touch.', 'Our build is down to {n} seconds.', 'Helped a beginner at the code café on {street}.'],
      more: ['Reading the error message would have saved us an hour.', '**Naming things** took longer than writing them.', 'The old comment said “temporary”, six years ago.', 'I explained it to a rubber duck, and the duck was right.', 'It came down to {n} lines, and I’m proud of each.',
        'The [docs](https://example.com/docs) are better than their reputation.', 'It worked on my machine, of course.', 'Nobody noticed, which is the best review.', 'I only understood it once I’d written it down.', 'There was a lot of coffee involved.'],
      close: ['Where do you keep notes on things like this?', 'Reviews welcome, be kind.', 'Tea first, then the next one. :sweat_smile:', 'Does anyone else enjoy deleting code?', 'I’ll write it up this weekend.',
        'Thanks for the hint, {user}.', 'Back to the backlog.', 'Tabs or spaces? Just kidding.', '#smallstepseveryday', 'Learnt today:\n\n- read the log\n- read it again\n- ask earlier'],
    },
    neighbourhood: {
      open: ['A grey cat has moved into the stairwell on {street}.', 'The street party is back in {month}.', 'Somebody left a box of books by the bins.', 'The lift is working again.', 'There’s a new bakery on {street}.',
        'Free sofa outside number {n}.', 'The playground has a new slide.', '{user} and I cleared the path behind the school.', 'Our tool library has {n} drills and still no ladder.', 'The bus stops on {street} again.'],
      more: ['I heard it from the lady on the third floor.', 'The kids have already told everybody.', 'It made my morning.', 'Three people stopped to chat about it.', '**Thank you** to whoever made that happen.',
        'I’ve lived here for {n} years and never seen that.', 'Details are on the [notice board](https://example.com/notices).', 'Mr Novak is already in charge.', 'I took some pictures before it got dark.', 'It only took two phone calls and a cake.'],
      close: ['Who’s around on Saturday?', 'Could someone tell the people at number {n}?', 'Let’s keep it that way.', 'I love this street. :heart:', 'Does anyone know more?',
        '{user}, can you put it on the list?', 'Come and have a look.', 'Please don’t park in front of it.', '#goodneighbours', 'We could still use:\n\n- two folding tables\n- a long cable\n- someone who can bake'],
    },
  },
  vi: {
    food: {
      open: ['Hôm nay nấu lại món bún riêu của quán ở đường {street}.', 'Lần đầu tự kho cá theo kiểu bà ngoại.', 'Tối nay đãi {n} người mà bếp nhà mình thì bé tí.', 'Cuối tuần cả nhà xúm lại gói nem, vui như Tết.', 'Đi chợ sớm mua được con cá tươi rói, về nấu canh chua liền.',
        'Tủ lạnh còn gì nấu nấy, vậy mà cũng ra món.', '**Bữa cơm 50 nghìn**, tuần thứ {n}.', 'Nồi thịt kho đầu tiên mà trứng không bị nứt!', 'Làm thử món gà chiên nước mắm của {user}.', 'Trời mưa nên mình đổ bánh xèo.'],
      more: ['Chưa kịp chụp hình thì đã hết một nửa.', 'Con gái mình kén ăn mà cũng xin thêm.', 'Bí quyết là đừng vội, thế thôi.', 'Tính ra còn rẻ hơn ăn ngoài nhiều.', 'Lâu hơn dự tính {n} phút nhưng không ai than đói.',
        'Nhìn thì bình thường mà **ngon bất ngờ**.', 'Mình theo [công thức này](https://example.com/cong-thuc/{n}), chỉ bớt đường đi một nửa.', 'Thơm tới mức hàng xóm phải ngó qua.', 'Không có hình đâu, đói quá ăn luôn rồi.', 'Lần sau sẽ cho thêm ớt.'],
      close: ['Ai muốn công thức thì để lại bình luận nhé.', 'Mai nấu gì tiếp đây mọi người?', 'Tuần sau tới lượt nhà ai nào?', 'Còn dư một ít, ai ở gần thì ghé lấy nha.', 'Ăn xong chỉ muốn đi ngủ. :joy:',
        '{user} ơi, hôm nào qua ăn thử nhé.', 'Nấu ăn vậy mà đỡ căng thẳng ghê.', 'Ngày thường mọi người xoay xở sao hay vậy?', '#comnhamoingay', 'Mấy thứ cần mua thêm:\n\n- hành phi\n- tiêu xay\n- một cái nồi to hơn'],
    },
    running: {
      open: ['Sáng nay chạy được {n} cây quanh hồ rồi mới đi làm.', 'Nghỉ ba tuần, hôm nay mới xỏ giày lại.', 'Chạy dài xong là đăng ký luôn giải bán marathon tháng {month}.', 'Mưa từ sớm mà cả nhóm vẫn ra đường.', 'Vừa phá kỷ lục của chính mình trên đoạn đường {street}.',
        'Buổi đầu tiên chạy cùng nhóm tối thứ ba.', 'Bài hôm nay: **{n} × 400 m**, thở không ra hơi.', 'Định chạy nhẹ thôi, ai ngờ gặp {user}.', 'Mất ngủ nên năm giờ sáng đã có mặt ở công viên.', 'Buổi chạy ngắn nhất tháng mà lại vui nhất.'],
      more: ['Chân mỏi nhưng đầu óc nhẹ hẳn.', 'Chạy chậm lại mới thấy dễ thở hơn nhiều.', 'Cây số cuối chỉ còn chạy bằng ý chí.', 'Gió mát rượi, chẳng muốn về.', 'Đầu gối hôm nay ngoan, không đau chút nào.',
        'Nhìn đồng hồ {n} lần mà tốc độ vẫn y nguyên.', 'Cung đường mình để ở [đây](https://example.com/cung-duong/{n}), bằng phẳng, ít xe.', 'Có chú chó chạy theo mình cả một đoạn.', 'Gặp người quen mà chỉ đủ sức vẫy tay.', 'Áo ướt sũng mà miệng vẫn cười.'],
      close: ['Thứ bảy này ai chạy cùng không?', 'Cảm ơn cả nhóm đã kéo mình đi. :muscle:', 'Mọi người giữ động lực kiểu gì vậy?', 'Giày mình mòn hết rồi, ai biết đôi nào êm chỉ với.', 'Mai nghỉ một hôm, hứa luôn.',
        'Giờ thì đi ăn phở thôi.', '{user} nhớ hẹn chạy lại với mình nha.', 'Chậm cũng được, miễn là đều.', '#chaychokhoe', 'Lịch tuần này:\n\n- thứ ba: chạy nhẹ\n- thứ năm: chạy dốc\n- chủ nhật: chạy dài'],
    },
    photography: {
      open: ['Sáu giờ sáng, đường {street} còn mờ sương.', 'Chiều nay ra bờ sông canh chút nắng cuối ngày.', 'Hôm nay chỉ mang theo đúng một ống kính 50 mm.', 'Cuộn phim thứ hai, may quá lần này có hình.', 'Đứng đợi {n} phút chỉ để có một người áo đỏ đi qua.',
        'Đi chụp chân dung đường phố với {user}.', 'Mỗi ngày một tấm, hôm nay là ngày thứ {n}.', 'Cái máy ảnh cũ của ba vẫn chạy tốt.', 'Định chụp cây cầu mà về toàn hình bồ câu.', 'Nắng đẹp được đúng bốn phút.'],
      more: ['Suýt nữa thì mình xóa tấm này.', 'Chỉ xoay lại cho thẳng, còn lại để nguyên.', 'Ánh sáng lo hết, mình chỉ việc bấm máy.', 'Bóng hơi xanh, nhưng mình thích vậy.', '**Không chỉnh màu**, hên thôi.',
        'Một nửa số hình bị nhoè, tấm này đỡ nhất.', 'Cô bán nước hỏi chụp gì mà đứng lâu thế.', 'Mẹo này mình học ở [đây](https://example.com/anh-sang).', 'Để đen trắng thì giấu được khối lỗi.', 'Về nhà mở lên xem mới thấy ưng.'],
      close: ['Theo mọi người có nên cắt sát hơn không?', 'Để màu hay đen trắng đẹp hơn nhỉ?', 'Cả nhà cứ góp ý thẳng tay nhé.', 'Chủ nhật này đi chụp dạo, ai tham gia?', 'Tấm này in ra treo phòng khách được không ta?',
        'Tới lượt {user} đó. :camera:', 'Chắc phải chịu khó đi nhiều hơn.', 'Chụp cho vui thôi mà nghiện lúc nào không hay.', '#moingaymottam', 'Đồ nghề hôm nay:\n\n- một thân máy\n- một ống kính\n- hai ổ bánh mì'],
    },
    parents: {
      open: ['Đêm thứ {n} của câu “kể thêm một chuyện nữa thôi”.', 'Cô giáo gọi: bé không sao, chỉ có cái quần là có sao.', 'Vậy là xong tuần đầu tiên đi nhà trẻ.', 'Con trai mình tuyên bố chỉ ăn đồ hình tròn.', 'Một cuối tuần mà ba cái tiệc sinh nhật.',
        'Sáng nay con tự buộc được dây giày rồi.', 'Bé nhà mình vừa rụng chiếc răng đầu tiên.', 'Tháng {month} con mới học bơi mà giờ mình đã run.', 'Đêm qua em bé ngủ một mạch **sáu tiếng**.', 'Làm thử cái bảng việc buổi sáng mà {user} chỉ.'],
      more: ['Chưa bao giờ mình vừa tự hào vừa buồn ngủ như thế này.', 'Không ai khóc cả, trừ mình một chút.', 'Ly cà phê sáng nay hâm lại {n} lần rồi.', 'Bà ngoại cười chảy cả nước mắt.', 'Ghi lại đây để mai mốt kể cho con nghe.',
        'Trên mạng có {n} ý kiến, bà nội còn có nhiều hơn.', '[Bài này](https://example.com/buoi-sang) giúp nhà mình được kha khá.', 'Anh hai đứng bên cạnh chỉ đạo rất nhiệt tình.', 'Chắc không được lâu đâu, nhưng vui lúc nào hay lúc đó.', 'Ông nội quay phim lại hết rồi.'],
      close: ['Nhà mọi người có vậy không?', 'Bao giờ thì đỡ cực vậy ạ?', 'Niềm vui nhỏ thôi mà ấm lòng. :heart:', 'Bốn giờ chiều ra sân chơi không cả nhà?', 'Ba mẹ nào có cách hay chỉ mình với.',
        '{user} nói đúng thật.', 'Tối nay mình cũng đi ngủ lúc tám giờ luôn.', 'Mai hỏi lại nhé, hôm nay mình hết pin rồi.', '#nhatkynuoicon', 'Nhà mình đang tìm:\n\n- ủng đi mưa cỡ 27\n- người trông bé tối thứ sáu\n- chùm chìa khoá của mình'],
    },
    books: {
      open: ['Hai giờ sáng mới gấp sách lại, không hối hận.', 'Câu lạc bộ mình chọn cuốn dày 700 trang.', 'Tìm được bản có chữ ký ở tiệm sách cũ đường {street}.', 'Đọc {n} chương thì bỏ, rồi lại lén đọc tiếp.', 'Mới đầu tháng mà đã tới cuốn trinh thám thứ ba.',
        'Lấy cuốn mỏng nhất trong chồng sách, ai dè nặng lòng nhất.', 'Cả tuần nay đi làm toàn nghe cuốn này.', 'Mượn của {user} mà giờ không muốn trả.', 'Đọc lại cuốn mình mê hồi cấp ba.', 'Trời mưa, pha ấm trà rồi đọc một mạch tới hết.'],
      more: ['Khúc giữa hơi chậm, nhưng cái kết bù lại hết.', 'Mình thích bà dì hơn cả nhân vật chính.', 'Chẳng nhân vật nào dễ thương mà vẫn không dừng được.', 'Câu nào cũng muốn chép lại.', 'Dịch mượt tới mức quên mất là sách dịch.',
        'Truyện **buồn cười hơn hẳn** cái bìa.', 'Đoán được cái kết rồi mà vẫn thấy nhói.', 'Chương đầu có cho đọc thử ở [đây](https://example.com/doc-thu).', 'Vì nó mà mình đi lố mất một trạm xe buýt.', 'Nhân vật đông quá, phải vẽ cả gia phả ra giấy.'],
      close: ['Mọi người đang đọc gì vậy?', 'Ai hỏi trước thì mình cho mượn trước.', 'Phần hai có hay bằng không nhỉ?', 'Hẹn cả nhóm tối thứ năm, trà mình mời. :coffee:', 'Giờ cần một cuốn nhẹ nhàng thôi.',
        'Đừng ai kể đoạn cuối cho {user} nha.', 'Bốn sao, trừ một sao vì phần vĩ thanh.', 'Có ai xem phim chuyển thể chưa?', '#themmotchuongnua', 'Sắp tới sẽ đọc:\n\n- một cuốn mỏng\n- một cuốn cũ\n- một cuốn mượn thư viện'],
    },
    gardening: {
      open: ['Luống cải gieo hồi tháng {month} đã lên xanh mướt.', 'Mấy trái bầu lớn gấp đôi chỉ sau một đêm.', 'Tranh thủ trồng {n} gốc cà chua trước cơn mưa.', 'Ban công nhà mình ở đường {street} giờ thành rừng rồi.', 'Cây chanh vừa ra bông đầu tiên.',
        'Cả buổi sáng ngồi trộn đất với phân ủ.', 'Đổi hạt giống với {user} qua hàng rào.', 'Giàn hoa giấy vẫn sống sau khi mình cắt tỉa.', 'Dời mấy chậu rau thơm lên bệ cửa sổ bếp.', 'Đào nửa cái sân lên để trồng rau.'],
      more: ['Móng tay giờ vẫn còn dính đất.', 'Tỉ số hiện tại: ốc sên {n}, mình 0.', 'Ngày nào mình cũng nói chuyện với cây, hình như có tác dụng thật.', 'Năm nay được nắng, hoặc là mình gặp may.', 'Bác hàng xóm góp ý dù chẳng ai hỏi, mà bác nói đúng.',
        'Nhớ là **đừng tưới lúc trưa nắng** nhé.', 'Con mèo ngồi canh từ đầu tới cuối.', 'Ngày mai thể nào cái lưng cũng biểu tình.', 'Xem trên mạng thì thấy dễ lắm.', 'Lần này mình theo đúng [lịch gieo trồng](https://example.com/gieo-trong).'],
      close: ['Vườn nhà mọi người dạo này sao rồi?', 'Ai có cách trị rầy mà không cần xịt thuốc không?', 'Mình dư ít cây con, ai cần cứ qua lấy. :seedling:', 'Mong mấy hôm tới đừng mưa to.', 'Giờ gieo cà rốt còn kịp không ạ?',
        '{user} còn giữ cái xẻng của mình không?', 'Khi nào đẹp hơn mình chụp cho xem.', 'Với mình vậy là thành công rồi.', '#vuontrenbancong', 'Việc phải làm trước cuối tuần:\n\n- cắm cọc\n- rào ốc sên\n- xin lỗi cái lưng'],
    },
    programming: {
      open: ['Hoá ra lỗi chỉ vì thiếu một chữ `await`.', 'Hôm nay xoá được {n}00 dòng code.', 'Lần đầu có code được nhận vào một dự án mã nguồn mở.', 'Mất cả buổi sáng với cái test chỉ hỏng vào thứ sáu.', 'Dự án riêng của mình cuối cùng cũng lên được máy chủ.',
        'Tuần này mình học xong window function trong SQL.', 'Ngồi code chung với {user} làm trang đăng nhập.', 'Viết lại cái script mà chẳng ai dám đụng vào.', 'Thời gian build giảm còn {n} giây.', 'Kèm một bạn mới học ở quán cà phê đường {street}.'],
      more: ['Đọc kỹ thông báo lỗi thì đã đỡ mất một tiếng.', '**Đặt tên biến** còn lâu hơn viết code.', 'Dòng ghi chú cũ ghi “tạm thời”, từ sáu năm trước.', 'Ngồi giải thích cho con vịt cao su nghe, thế là ra.', 'Có {n} dòng thôi mà tự hào ghê.',
        '[Tài liệu](https://example.com/tai-lieu) dễ đọc hơn mình tưởng.', 'Tất nhiên là trên máy mình thì chạy ngon.', 'Không ai nhận ra gì cả, vậy là tốt nhất.', 'Viết ra giấy rồi mới thật sự hiểu.', 'Tốn hơi nhiều cà phê.'],
      close: ['Mấy chuyện này mọi người ghi chú ở đâu?', 'Nhờ cả nhà review nhẹ tay giúp.', 'Uống miếng trà rồi làm tiếp. :sweat_smile:', 'Có ai thích xoá code như mình không?', 'Cuối tuần mình viết lại thành bài cho dễ đọc.',
        'Cảm ơn {user} đã gợi ý nha.', 'Thôi, quay lại với đống việc tồn.', 'Tab hay dấu cách? Đùa thôi.', '#hocmoingaymotit', 'Bài học hôm nay:\n\n- đọc log\n- đọc log lần nữa\n- hỏi sớm hơn'],
    },
    neighbourhood: {
      open: ['Có con mèo xám dọn vào ở cầu thang chung cư đường {street}.', 'Tháng {month} này xóm mình lại tổ chức liên hoan.', 'Ai đó để nguyên một thùng sách cạnh chỗ đổ rác.', 'Thang máy chạy lại rồi bà con ơi.', 'Đầu đường {street} mới mở tiệm bánh mì.',
        'Trước nhà số {n} có bộ bàn ghế cho miễn phí.', 'Sân chơi vừa có cầu trượt mới.', '{user} với mình vừa dọn xong con hẻm sau trường.', 'Tủ đồ nghề dùng chung có {n} cái khoan mà chưa có cái thang nào.', 'Xe buýt lại dừng ở đường {street} rồi.'],
      more: ['Mình nghe cô ở tầng ba kể.', 'Tụi nhỏ báo cho cả xóm biết hết rồi.', 'Tự nhiên thấy vui cả buổi sáng.', 'Ai đi ngang cũng dừng lại hỏi thăm.', '**Cảm ơn** ai đã đứng ra lo nhé.',
        'Ở đây {n} năm mà giờ mới thấy.', 'Chi tiết có trên [bảng tin](https://example.com/bang-tin).', 'Bác tổ trưởng đã vào việc từ sớm.', 'Mình chụp được vài tấm trước khi trời tối.', 'Chỉ tốn hai cuộc gọi với một đĩa trái cây.'],
      close: ['Thứ bảy này ai có nhà không?', 'Nhờ ai báo giúp nhà số {n} với ạ.', 'Mong khu mình cứ vậy hoài.', 'Thương cái xóm này ghê. :heart:', 'Có ai biết thêm gì không ạ?',
        '{user} ghi vào danh sách giúp mình nha.', 'Cả nhà ghé coi cho biết.', 'Nhớ đừng đậu xe chắn phía trước nhé.', '#xomminhvuighe', 'Mình còn thiếu:\n\n- hai cái bàn xếp\n- một ổ cắm nối dài\n- người biết làm bánh'],
    },
  },
};
export type Language = keyof typeof texts;
export type Topic = keyof typeof texts.en;
const topics = Object.keys(texts.en) as Topic[];

/** A member's name as the language writes it: in Vietnamese the family name comes first. */
export function fullName(language: Language, r: Random) {
  return `${r.pick(names[language].first)} ${r.pick(names[language].last)}`;
}

/** Writes posts, each text once. A `{user}` in a text is for the caller to fill with a mention. */
export function postWriter(r: Random) {
  const written = new Set<string>();
  return function write(language: Language, topic = r.pick(topics), isLong = false): string {
    const { open, more, close } = texts[language][topic];
    const middle = r.some(more, isLong ? 6 : Math.min(r.int(5), 1));
    // A long post tells in paragraphs.
    const story = isLong
      ? [middle.slice(0, 2), middle.slice(2, 4), middle.slice(4)].map((part) => part.join(' ')).join('\n\n')
      : middle;
    const text = [r.pick(open), story, r.pick(close)]
      .flat()
      .join(isLong || !r.int(4) ? '\n\n' : ' ')
      .replaceAll('{n}', () => String(3 + r.int(12)))
      .replace(/\{(street|month)\}/g, (_, slot: 'street' | 'month') => r.pick(slots[language][slot]));
    if (written.has(text)) return write(language, topic, isLong);
    written.add(text);
    return text;
  };
}

/** Of articles and series. */
// oxfmt-ignore
export const titles: Record<Language, Record<Topic, string[]>> = {
  en: {
    food: ['What a pot of beans taught me', 'A pantry for busy weeks', 'Bread without a plan'],
    running: ['Twelve weeks to ten kilometres', 'Why I stopped looking at my watch', 'The case for the slow mile'],
    photography: ['Light, and how to wait for it', 'One lens for a year', 'Strangers, politely'],
    parents: ['The bedtime experiment', 'Packed lunches, honestly', 'What we stopped buying'],
    books: ['Forty pages, then you may leave', 'How to read on a bus', 'Books that outlived their covers'],
    gardening: ['Tomatoes on the fourth floor', 'A calendar for balconies', 'In praise of mint'],
    programming: ['The bug that was a comma', 'Naming things, a field guide', 'Delete it, then write it'],
    neighbourhood: ['How our street got its bench', 'A shared ladder', 'Minutes of the summer party'],
  },
  vi: {
    food: ['Nồi đậu hầm dạy mình điều gì', 'Tủ bếp cho tuần bận rộn', 'Bánh mì không cần công thức'],
    running: ['Mười hai tuần tới mốc mười cây số', 'Vì sao mình thôi nhìn đồng hồ', 'Chạy chậm cũng là chạy'],
    photography: ['Ánh sáng và cách chờ đợi', 'Một năm với một ống kính', 'Chụp người lạ cho lịch sự'],
    parents: ['Thí nghiệm giờ đi ngủ', 'Hộp cơm trưa, nói thật', 'Những thứ nhà mình thôi mua'],
    books: ['Bốn mươi trang rồi hãy bỏ', 'Đọc sách trên xe buýt', 'Những cuốn sách bền hơn bìa'],
    gardening: ['Cà chua trên tầng bốn', 'Lịch trồng rau ban công', 'Ca ngợi cây húng'],
    programming: ['Con bug là một dấu phẩy', 'Cẩm nang đặt tên biến', 'Xoá đi rồi viết lại'],
    neighbourhood: ['Con đường có thêm băng ghế', 'Chiếc thang dùng chung', 'Biên bản buổi liên hoan xóm'],
  },
};
// oxfmt-ignore
export const tagNames: Record<Topic, string[]> = {
  food: ['dinner', 'budget', 'bread'], running: ['5k', 'marathon', 'recovery'], photography: ['film', 'street', 'light'],
  parents: ['sleep', 'school', 'play'], books: ['novel', 'crime', 'bookclub'], gardening: ['seeds', 'balcony', 'herbs'],
  programming: ['typescript', 'review', 'bugs'], neighbourhood: ['lost', 'found', 'party'],
};
/** That posts link to. */
// oxfmt-ignore
export const linkedPages: Record<Language, Record<Topic, [domain: string, title: string, description: string]>> = {
  en: {
    food: ['example.com', 'Twenty dinners that forgive you', 'Recipes with room for mistakes.'],
    running: ['example.org', 'From the sofa to five kilometres', 'A plan with more walking than you’d think.'],
    photography: ['example.org', 'How to look at a city', 'A walk with twelve stops.'],
    parents: ['example.net', 'Mornings without shouting', 'What worked in thirty ordinary families.'],
    books: ['example.com', 'Short novels for long evenings', 'All of them under two hundred pages.'],
    gardening: ['example.net', 'What to sow this month', 'For beds, boxes and window sills.'],
    programming: ['example.org', 'The error message was right', 'Ten bugs, and how they were found.'],
    neighbourhood: ['example.net', 'A short history of the bench', 'Where people sit, people talk.'],
  },
  vi: {
    food: ['example.com', 'Hai mươi bữa tối dễ tính', 'Công thức cho người hay quên.'],
    running: ['example.org', 'Từ ghế sô pha đến năm cây số', 'Lịch tập mà đi bộ còn nhiều hơn chạy.'],
    photography: ['example.org', 'Ngắm một thành phố', 'Đi bộ qua mười hai điểm dừng.'],
    parents: ['example.net', 'Buổi sáng không la hét', 'Kinh nghiệm từ ba mươi gia đình bình thường.'],
    books: ['example.com', 'Truyện ngắn cho buổi tối dài', 'Cuốn nào cũng chưa tới hai trăm trang.'],
    gardening: ['example.net', 'Tháng này gieo gì?', 'Cho vườn nhà, thùng xốp và bậu cửa sổ.'],
    programming: ['example.org', 'Thông báo lỗi nói đúng rồi', 'Mười con bug và cách tìm ra chúng.'],
    neighbourhood: ['example.net', 'Chuyện chiếc ghế đá đầu hẻm', 'Có chỗ ngồi là có chuyện.'],
  },
};
/** That posts carry. */
// oxfmt-ignore
export const fileNames: Record<Language, Record<Topic, string[]>> = {
  en: {
    food: ['recipe', 'menu', 'shopping-list'], running: ['training-plan', 'route', 'results'], photography: ['contact-sheet', 'print-sizes'],
    parents: ['morning-chart', 'packing-list', 'school-dates'], books: ['reading-list', 'family-tree', 'questions'], gardening: ['sowing-calendar', 'seed-list', 'balcony-plan'],
    programming: ['notes', 'slides', 'cheat-sheet'], neighbourhood: ['minutes', 'party-plan', 'lift-dates'],
  },
  vi: {
    food: ['cong-thuc', 'thuc-don', 'do-can-mua'], running: ['lich-tap', 'cung-duong', 'ket-qua'], photography: ['anh-mau', 'kich-thuoc-in'],
    parents: ['bang-viec-sang', 'lich-hoc', 'do-mang-theo'], books: ['danh-sach-doc', 'cau-hoi'], gardening: ['lich-gieo', 'hat-giong'],
    programming: ['ghi-chu', 'slide', 'lenh-hay-dung'], neighbourhood: ['bien-ban', 'lich-hop', 'danh-sach'],
  },
};
export const quizTexts = {
  en: ['How well did you read?', 'Five questions about this post.'],
  vi: ['Bạn đã đọc kỹ chưa?', 'Năm câu hỏi về bài viết này.'],
} as const;
