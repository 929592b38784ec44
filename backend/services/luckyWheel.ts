// The page of a campaign. It learns who has come from a token that it never spends: that would end the app's session.
import { routes } from '../http.ts';

const page = (isKnown: boolean) => `<!doctype html>
<html lang="en">
<meta charset="utf-8">
<meta name="viewport" content="width=device-width, initial-scale=1">
<title>Lucky wheel</title>
<style>
  body { margin: 0; min-height: 100vh; display: flex; flex-direction: column; align-items: center; gap: 16px;
    padding: 64px 24px 24px; box-sizing: border-box; font: 16px/1.4 system-ui, sans-serif; color: white;
    background: linear-gradient(#6F32BB, #2A1050); }
  #wheel { width: 260px; height: 260px; border-radius: 50%; border: 8px solid #FFD166; margin: 16px;
    background: conic-gradient(#F9B877 0 60deg, #9B6BD7 0 120deg, #F4EFFB 0 180deg, #FF8FAB 0 240deg, #8043CC 0 300deg, #FFD166 0);
    transition: transform 2s cubic-bezier(.2, .8, .2, 1); }
  button { font: inherit; width: 100%; max-width: 320px; min-height: 44px; border: 0; border-radius: 8px; }
  #back { position: absolute; top: 16px; left: 16px; width: 44px; background: none; color: white; font-size: 24px; }
</style>
<button id="back" aria-label="Back">←</button>
<h1>Lucky wheel</h1>
<p id="who">${isKnown ? 'You are signed in.' : 'Nobody is signed in.'}</p>
<div id="wheel"></div>
<button id="spin">Spin</button>
<button id="wallet">Activate your wallet for another spin</button>
<button id="medals">Your medals</button>
<script>
  const app = window.ReactNativeWebView ?? { postMessage: (text) => parent.postMessage(text, '*') };
  const tell = (id, type) =>
    document.getElementById(id).addEventListener('click', () => app.postMessage(JSON.stringify({ type })));
  tell('back', 'onBack');
  tell('wallet', 'onActivatedWalletMission');
  tell('medals', 'onViewCumulativeMedals');
  let turned = 0;
  document.getElementById('spin').addEventListener('click', () => {
    turned += 720 + Math.random() * 360;
    document.getElementById('wheel').style.transform = 'rotate(' + turned + 'deg)';
  });
  addEventListener('message', ({ data }) => {
    if (data?.refreshToken) document.getElementById('who').textContent = 'You are signed in.';
  });
</script>
</html>`;

export const luckyWheel = routes().get('/mobile', (c) => c.html(page(Boolean(c.req.header('refreshToken')))));
