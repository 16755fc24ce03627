#include "startup/login/LoginSceneUI.h"

#include "foundation/config/AppConfig.h"
#include "foundation/config/Config.h"
#include "platform/sdk/TPSDK.h"
#include "presentation/sound/AppSound.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Image.h"
#include "runtime/ui/Text.h"
#include "runtime/video/VideoClip.h"
#include "startup/login/LoginMessages.h"
#include "startup/login/LoginSceneDownloadPageUI.h"
#include "startup/progress/PatchAnalisysUI.h"
#include "startup/progress/PatchStateUI.h"
#include "texts/AppStringTBL.h"
#include "ui/MainUI.h"
#include "ui/UIUtil.h"
#include "ui/VideoPlayerUI.h"
#include "ui/app/LogManagerUI.h"

COMPONENT(LoginSceneUI)

void LoginSceneUI::Init() {
    MainUI::SettingMessageBoxUI();
    Show(0);
    UIUtil::SetActive(introUI, false);
    VideoPlayerUI::Prepare(clip);
}

bool LoginSceneUI::Shuts() {
    if (!introUI->Active()) return downloadStateUI->isActive() && downloadStateUI->Shuts();
    OnClickSkip();
    return true;
}

void LoginSceneUI::Show(int parts) {
    UIUtil::SetActive(patchAnalisysUI, parts & Analysis);
    UIUtil::SetActive(accountCreateUI, parts & Choice);
    UIUtil::SetActive(patchStateUI, parts & Progress);
    UIUtil::SetActive(downloadStateUI, parts & Download);
    UIUtil::SetActive(connectServerUI, parts & Connect);
    UIUtil::SetActive(loginCompleteUI, parts & Complete);
    UIUtil::SetActive(versionUI, false);
    SetFileCheckButton(false);
    SetResultText("");
}

void LoginSceneUI::SetPatchAnalysisUI(int stringID) {
    Show(Analysis);
    patchAnalisysUI->SetActiveProgressBar(false);
    patchAnalisysUI->SetStateText(AppString::GetString(stringID));
}

void LoginSceneUI::SetAccountCreate() {
    Show(Choice);
    SetVersion();
}

// A game on the download page goes on meanwhile.
void LoginSceneUI::SetCachingUI(float rate) {
    Show(Analysis | (downloadStateUI->isActive() ? Download : 0));
    patchAnalisysUI->SetStateText(AppString::GetString(Texts::checkingFiles));
    patchAnalisysUI->SetActiveProgressBar(true);
    patchAnalisysUI->progress_Top.Set(rate, Format("({0:F1}%)", rate * 100));
}

void LoginSceneUI::SetPatchStateUI(float value, std::string_view text) {
    Show(Progress);
    patchStateUI->SetDownLoadPhase(Texts::checkingFiles);
    patchStateUI->progress_Top.Set(value, text);
    patchStateUI->SetDownloadedBytes("");
}

void LoginSceneUI::SetPatchStateUI(PatchPhase phase, float value, std::string_view text, std::string_view bytes) {
    Show(Progress | Download);
    downloadStateUI->SetExitPatchBtn(false);
    patchStateUI->SetDownLoadPhase(phase == PatchPhase::Essential ? Texts::gettingBallparkReady
                                   : phase == PatchPhase::Base    ? Texts::fillingStands
                                                                  : Texts::turningOnLights);
    patchStateUI->progress_Top.Set(value, text);
    patchStateUI->SetDownloadedBytes(bytes);
}

void LoginSceneUI::SetPatchComplete() {
    Show(Download);
    downloadStateUI->SetExitPatchBtn(true);
    SetTutorialSliderValue(1);
    SetVersion();
}

void LoginSceneUI::SetConnectServer() { Show(Connect); }

void LoginSceneUI::SetLoginComplete() {
    Show(Complete);
    SetVersion();
}

void LoginSceneUI::SetResultText(std::string_view text) { UIUtil::SetText(txtResult, text); }

void LoginSceneUI::SetVersion() {
    auto& config = AppConfig::appConfigData();
    UIUtil::SetActive(versionUI, true);
    UIUtil::SetText(txtVersion, Format("VER.{0} {1}{2}{3}{4}", AppConfigData::gameVersion(), +config.patchMode,
                                       +config.bundleMode, +config.market, +config.project));
    UIUtil::SetText(txtserver, Config::serverConfig().selectedConfig);
}

void LoginSceneUI::SetFileCheckButton(bool value) { UIUtil::SetActive(button_FileCheck, value); }
void LoginSceneUI::SetTutorialSliderValue(float value) { downloadStateUI->SetTutorialSliderValue(value); }
void LoginSceneUI::ActivePatchVideo(bool play) { downloadStateUI->ActiveVideo(play); }

void LoginSceneUI::PlayIntro(Action<> onStart) {
    onIntroStart = std::move(onStart);
    UIUtil::SetActive(introUI, true);
    UIUtil::SetColor(introVideoBlockImage, Color{0, 0, 0, 1});
    bool plays = clip && VideoPlayerUI::Play(introVideoImage, Bind(this, &LoginSceneUI::OnIntroEnded),
                                             Bind(this, &LoginSceneUI::OnIntroStarted), false, false);
    if (!plays) OnIntroEnded();
}

void LoginSceneUI::OnIntroStarted() {
    StartRoutine(Brighten());
    onIntroStart.Take()();
}

Routine LoginSceneUI::Brighten() {
    co_await Until([this] { return isVideoEnd || VideoPlayerUI::currentFrameRate() > colorChangeRate; });
    UIUtil::SetColor(introVideoBlockImage, Color{1, 1, 1, 1});
}

void LoginSceneUI::OnIntroEnded() {
    UIUtil::SetActive(introUI, false);
    onIntroStart.Take()();  // a film that can't be shown only ends
    SetVersion();
    isVideoEnd = true;
    SetPatchPopupUI();
}

void LoginSceneUI::OnClickSkip() {
    VideoPlayerUI::Stop();
    OnIntroEnded();
}

void LoginSceneUI::SetPatchSize(uint64_t size) {
    UIUtil::SetActive(patchAnalisysUI, false);
    isPatch = true;
    patchSize = size;
    SetPatchPopupUI();
}

void LoginSceneUI::SetPatchPopupUI() {
    if (isVideoEnd && isPatch) onPatchPopup(patchSize);
}

void LoginSceneUI::Login(EPlatformType type) {
    AppSound::PlayUISound(UIEffectSound::Ok);
    onSDKLogin(type);
}

void LoginSceneUI::OnSoundTouch() { AppSound::PlayUISound(UIEffectSound::TitleTouch); }

void LoginSceneUI::OnClickStartTutorial() {
    LoginMessages::Ask(AppString::GetString(Texts::tryAFewPitches), Texts::practice, onStartTutorial);
}

void LoginSceneUI::OnClickTutorial() {
    if (downloadStateUI->isShown() && downloadStateUI->isCompleteTutorial()) onStartTutorial();
}

void LoginSceneUI::OnClickSDKLog() { TPSDK::ShowLogViewer(); }
void LoginSceneUI::OnClickThreeLog() { LogManagerUI::Open(); }
