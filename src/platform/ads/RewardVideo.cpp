/*
 * Loads one clip at a time and plays it, or the game's own film in its place.
 */
#include "platform/ads/RewardVideo.h"

#include "platform/ads/AdVideoUI.h"
#include "runtime/asset/Assets.h"

void RewardVideo::Load(const std::string& videoID) {
    clip = Assets::Load<VideoClip>(videoID);
    if (clip)
        onLoaded();
    else
        onFailedToLoad(": there is no " + videoID);
}

void RewardVideo::Show() {
    auto onEnd = [rewarded = onRewarded, closed = onClosed](bool isWatched) {
        if (isWatched) rewarded();
        closed();
    };
    // Taken out before playing, so isLoaded turns false even when ownFilm is shown instead.
    auto spare = std::exchange(clip, {});
    if ((ownFilm && ownFilm(onEnd)) || AdVideoUI::Play(std::move(spare), onEnd))
        onStarted();
    else
        onClosed();
}
