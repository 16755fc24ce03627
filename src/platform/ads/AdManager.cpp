/*
 * Plays reward videos with a pause between them and asks the service for the reward. Create clones
 * the one manager and Show hands it a contentsID; from there RewardVideo's callbacks drive the
 * rest. A video seen to its end reaches OnRewarded and then OnClosed, which starts the countdown
 * in deltaTime. OnFrame runs that countdown, loads the next clip shortly before it ends and
 * watches for a new day.
 */
#include "platform/ads/AdManager.h"

#include <cmath>

#include "foundation/AppString.h"
#include "foundation/config/AppConfig.h"
#include "foundation/resources/AssetManager.h"
#include "presentation/sound/AppSound.h"
#include "protocol/lobby/Advertising.h"
#include "runtime/base/Clock.h"
#include "runtime/base/Format.h"
#include "runtime/base/Log.h"
#include "runtime/object/Reflect.h"
#include "runtime/object/Stage.h"
#include "texts/Ads.h"
#include "texts/AppStringTBL.h"
#include "ui/boxes/MessageBoxUI.h"

COMPONENT(AdManager)

namespace {
void NoteAdvert(const std::string& line) { Log::Note("[AD] " + line); }

// A little late, so that the day has begun for the service too.
int64_t Today() { return (Clock::Now() - TimeSpan::Of(0, 0, 2)).ticks / TimeSpan::perDay; }
}  // namespace

void AdManager::Create() {
    if (adMgr) return;
    auto pattern = AssetManager::LoadAssetRes<Template>("Platform", "ADManager");
    if (!pattern) return;
    SceneObject& object = Stage::Clone(pattern->root(), &Stage::Kept());
    object.name = "AdManager";
    adMgr = object.Get<AdManager>();
}

void AdManager::Show(int contentsID) {
    if (!adMgr) return;
    adMgr->contentsID = contentsID;
    adMgr->ShowVideo();
}

void AdManager::OnStarted() {
    NoteAdvert("module starts");
    bool isLive = AppConfig::appConfigData().project == AppConfigData::Project::Live;
    videoID = isLive ? android_Banner_Live_Id : android_Banner_Id;
    NoteAdvert("videoID : " + videoID);
    // The callbacks are set before Reload, because Load calls onLoaded or onFailedToLoad before it
    // returns.
    video.onLoaded = [] { NoteAdvert("loaded"); };
    video.onFailedToLoad = [](std::string why) { Log::Error("[AD] failed to load: " + why); };
    video.onStarted = [] { NoteAdvert("started"); };
    video.onRewarded = Bind(this, &AdManager::OnRewarded);
    video.onClosed = Bind(this, &AdManager::OnClosed);
    // Starting from 0 would make the first frame look like a new day and send a needless request.
    day = Today();
    Reload();
}

void AdManager::OnFrame() {
    FollowDay();
    if (!isShow) deltaTime -= float(Clock::UnscaledDelta());
    if (deltaTime <= 0) isShow = true;
    // After a video deltaTime is 60, so this loads once when 10 seconds are left. isAdReload
    // prevents a new try in every frame if the load fails.
    if (deltaTime <= adReloadTime && !isAdReload) {
        isAdReload = true;
        Reload();
    }
}

// Each day has rewards and views of its own.
void AdManager::FollowDay() {
    const int64_t today = Today();
    const bool isNew = today > day;
    day = today;
    if (isNew) Net::GProtocol::OnSend_R_ADVERTISEMENT_LIST();
}

void AdManager::Reload() {
    if (!video.isLoaded()) video.Load(videoID);
}

void AdManager::ShowVideo() {
    if (video.isLoaded()) {
        NoteAdvert("shown");
        // The music stops first, because Show may call OnClosed at once when nothing can be
        // played, and that starts the music again.
        AppSound::StopBGMSound();
        return video.Show();
    }
    // Without a clip the player gets a message: the seconds left during the pause, or that there
    // is no video now. In the second case another load is tried for the next tap.
    MessageBoxData box{.msg = isShow ? AppString::GetString(Texts::noVideoNow) : SetText(),
                       .title = AppString::GetString(Texts::notice)};
    if (isShow)
        Reload();
    else
        box.onRemainString = [] { return adMgr ? std::optional(adMgr->SetText()) : std::nullopt; };
    MessageBoxUI::Open(std::move(box));
}

std::string AdManager::SetText() const {
    // Rounded up, so 0.3 seconds left reads as 1, and a value below zero reads as 0.
    return Format(AppString::GetString(Texts::nextVideoInSeconds), int(std::ceil(std::max(deltaTime, 0.f))));
}

void AdManager::OnRewarded() {
    NoteAdvert("watched to the end");
    Net::GProtocol::OnSend_R_ADVERTISEMENT_REWARD(contentsID);
}

void AdManager::OnClosed() {
    NoteAdvert("closed");
    AppSound::PlayRandomBGM();
    isShow = isAdReload = false;
    deltaTime = adGlobalCoolTime;
}
