#pragma once

namespace server {

/// The advert partner's player: animates one advert inside an element, and tells `onEvent` how it goes.
inline constexpr char PlayerScript[] = R"js(
class LumacastPlayer {
  constructor(stage, {partnerName, onEvent}) {
    Object.assign(this, {stage, partnerName, onEvent, hasUser: false});
  }

  logout() {
    document.cookie = "visitor=; max-age=0; path=/advert-partner";
  }

  async connect() {
    const {visitor, hasUser} = await this.ask("POST", "visit");
    document.cookie = `visitor=${visitor}; path=/advert-partner`;
    this.hasUser = hasUser;
  }

  counts() {
    return this.ask("GET", "counts");
  }

  async play() {
    const advert = await this.ask("POST", "next");
    const {campaignId, title, duration, fate} = advert;
    const tell = (event, more) => this.onEvent(event, {campaignId, title, duration, hasUser: this.hasUser, ...more});
    if (fate === "fail") return tell("adError", {error: "The advert can't be played."});

    this.draw(advert);
    if (!duration) return;  // it says that there are no more today
    tell("adLoaded");
    tell("adStarted");
    for (let left = duration; left > 0; --left) {
      this.stage.querySelector(".left").textContent = `${this.partnerName} · Ad · ${left} s`;
      await this.pause(1);
    }
    tell("adVideoEnded", {currentTime: duration});
    await this.pause(0.5);
    tell({reject: "reward-rejected", pending: "reward-pending"}[fate] ?? "adCompleted");
  }

  draw({title, slogan, backdrop, hero, duration}) {
    this.stage.innerHTML = `
      <style>
        .advert { position: relative; height: 100%; overflow: hidden; background: #0b1220; color: #fff; font: 4vh Inter, sans-serif; }
        .advert * { position: absolute; margin: 0; }
        .backdrop { width: 100%; height: 100%; object-fit: cover; opacity: .45; }
        .hero { right: 6%; top: 18%; height: 62%; border-radius: 4vh; animation: enter .8s ease-out; }
        h1 { left: 6%; top: 32%; font: 17vh "Bebas Neue Bold", "Bebas Neue", sans-serif; color: #f5bc4b; animation: rise .8s .3s backwards; }
        .slogan { left: 6%; top: 54%; max-width: 46%; font-size: 5vh; animation: rise .8s .9s backwards; }
        .left { left: 3vh; top: 3vh; padding: 1vh 2.5vh; border-radius: 4vh; background: #000a; font-size: 3vh; }
        .left:empty { display: none; }
        .progress { bottom: 0; width: 100%; height: 1.4vh; background: #f5bc4b; transform-origin: left; animation: fill ${duration}s steps(${duration * 4}); }
        @keyframes enter { from { transform: translateX(130%); } }
        @keyframes rise { from { transform: translateY(6vh); opacity: 0; } }
        @keyframes fill { from { transform: scaleX(0); } }
      </style>
      <div class="advert">
        <img class="backdrop" alt=""><img class="hero" alt=""><h1></h1><p class="slogan"></p><p class="left"></p><div class="progress"></div>
      </div>`;
    const part = name => this.stage.querySelector(name);
    part(".backdrop").src = backdrop;
    part(".hero").src = hero;
    part("h1").textContent = title;
    part(".slogan").textContent = slogan;
  }

  async ask(method, path) {
    const answer = await fetch(path, {method, cache: "no-store"});
    if (!answer.ok) throw new Error(`${path}: ${answer.status}`);
    return answer.json();
  }

  pause(seconds) {
    return new Promise(resume => setTimeout(resume, seconds * 1000));
  }
}
)js";

}  // namespace server
