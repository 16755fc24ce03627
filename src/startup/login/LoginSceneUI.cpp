#include "startup/login/LoginSceneUI.h"

#include "foundation/config/AppConfig.h"
#include "foundation/config/Config.h"
#include "platform/TPSDK.h"
#include "presentation/sound/AppSound.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Image.h"
#include "runtime/ui/Text.h"
#include "startup/login/LoginSceneDownloadPageUI.h"
#include "startup/patch/CachingUtility.h"
#include "ui/MainUI.h"
#include "ui/UIUtil.h"

RECORD(PatchProgressUI)
COMPONENT(LoginSceneUI)

void PatchProgressUI::Show(const std::string& text) {
    Show(text, 0, "");
    UIUtil::SetActive(slider, false);
}

void PatchProgressUI::Show(const std::string& text, float value, const std::string& rate, const std::string& bytes) {
    UIUtil::SetText(text_State, text);
    UIUtil::SetActive(slider, true);
    UIUtil::SetSlider(slider, value);
    UIUtil::SetText(text_Rate, rate);
    UIUtil::SetText(text_Bytes, bytes);
}

void LoginSceneUI::Init() {
    MainUI::SettingMessageBoxUI();
    ShowPage({});
    UIUtil::SetActive(introUI, false);
    SetFileCheckButton(false);
    auto& config = AppConfig::appConfigData();
    auto* server = Config::serverConfig().GetServer();
    UIUtil::SetText(txtVersion,
                    Format("VER.{0} {1}{2}{3}{4} {5}", AppConfigData::gameVersion(), +config.patchMode,
                           +config.bundleMode, +config.market, +config.project, server ? server->type : ""));
    if (!introVideo) return;
    introVideo->started.Add(Bind(this, &LoginSceneUI::OnIntroStarted));
    introVideo->ended.Add(Bind(this, &LoginSceneUI::OnIntroEnded));
    UIUtil::SetRawImage(introVideoImage, introVideo->target);
}

bool LoginSceneUI::Shuts() { return downloadStateUI && downloadStateUI->isActive() && downloadStateUI->Shuts(); }

void LoginSceneUI::ShowPage(const Ref<SceneObject>& page) {
    Ref<SceneObject> download = downloadStateUI ? &downloadStateUI->object() : nullptr;
    for (auto& each : {accountCreateUI, loginCompleteUI, download}) UIUtil::SetActive(each, each == page);
}

void LoginSceneUI::SetState(int stringID) {
    ShowPage({});
    progress.Show(AppString::GetString(stringID));
}

void LoginSceneUI::SetCaching(float rate) {
    progress.Show(AppString::GetString(999077), rate, Format("{0:F1}%", rate * 100));
}

void LoginSceneUI::SetDownload(PatchPhase phase, uint64_t current, uint64_t total) {
    constexpr int texts[] = {0, 999061, 999062, 999063, 999063};
    float value = total ? float(current) / float(total) : 1;
    if (downloadStateUI) ShowPage(&downloadStateUI->object());
    progress.Show(AppString::GetString(texts[+phase]), value, Format("{0}%", int(value * 100)),
                  Format("{0} / {1}", CachingUtility::GetDataSize(current), CachingUtility::GetDataSize(total)));
}

void LoginSceneUI::SetAccountCreate() {
    SetState(999080);
    ShowPage(accountCreateUI);
}

void LoginSceneUI::SetExitPatch() {
    progress.Show("");
    if (!downloadStateUI) return;
    ShowPage(&downloadStateUI->object());
    downloadStateUI->SetExitPatchBtn(true);
}

void LoginSceneUI::SetLoginComplete() {
    ShowPage(loginCompleteUI);
    progress.Show("");
}

void LoginSceneUI::SetFileCheckButton(bool value) { UIUtil::SetActive(button_FileCheck, value); }

void LoginSceneUI::PlayIntro(Action<> onStart) {
    onIntroStart = std::move(onStart);
    isVideoEnd = false;
    patchSize = {};
    UIUtil::SetActive(introUI, true);
    if (introVideo)
        introVideo->Play();
    else
        OnIntroEnded();
}

void LoginSceneUI::OnIntroStarted() { onIntroStart.Take()(); }

void LoginSceneUI::OnIntroEnded() {
    UIUtil::SetActive(introUI, false);
    isVideoEnd = true;
    OnIntroStarted();  // a film that can't be shown only ends
    AskForPatch();
}

void LoginSceneUI::SetPatchSize(uint64_t size) {
    patchSize = size;
    AskForPatch();
}

void LoginSceneUI::AskForPatch() {
    if (isVideoEnd && patchSize) onPatchPopup(*std::exchange(patchSize, {}));
}

void LoginSceneUI::OnClickLogin(EPlatformType type) {
    AppSound::PlayUISound(UIEffectSound::Ok);
    onSDKLogin(type);
}

void LoginSceneUI::OnClickTouch() {
    AppSound::PlayUISound(UIEffectSound::TitleTouch);
    onGotoMainMenu();
}

void LoginSceneUI::OnClickExitPatch() { onExitPatch(); }
void LoginSceneUI::OnClickFileCheck() { onFileCheck(); }
void LoginSceneUI::OnClickSDKLog() { TPSDK::ShowLogViewer(); }

void LoginSceneUI::OnClickSkip() {
    if (!introVideo->isPlaying()) return;
    introVideo->Stop();
    OnIntroEnded();
}
