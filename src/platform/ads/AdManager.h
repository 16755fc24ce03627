#pragma once
#include <string>

#include "platform/ads/RewardVideo.h"
#include "runtime/object/Component.h"

// Shows the videos that pay a reward, about one a minute at most. It outlives the scenes.
class AdManager : public Component {
public:
    static void Create();  // from its template, unless there is one already
    // For one of the places in AdvertisingType. Whoever sees it to the end is rewarded by the service.
    static void Show(int contentsID);

    static inline Ref<AdManager> adMgr;

protected:
    void OnStarted() override;
    void OnFrame() override;

private:
    static constexpr float adGlobalCoolTime = 60;  // seconds after a video
    static constexpr float adReloadTime = 10;      // so long before their end the next one is loaded

    void ShowVideo();
    void Reload();
    void FollowDay();
    void OnClosed();
    void OnRewarded();
    std::string SetText() const;

    std::string android_Banner_Id, android_Banner_Live_Id;  // the video of test builds, and that of the live game
    std::string videoID;
    RewardVideo video;
    int contentsID = 0;
    int64_t day = 0;      // that of the offers
    float deltaTime = 0;  // what is left of the pause
    bool isShow = false;  // the pause is over
    bool isAdReload = false;

    FIELDS(Component, android_Banner_Id, android_Banner_Live_Id)
};
