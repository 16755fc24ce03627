#include "startup/login/LoginSceneDownloadPageUI.h"

#include "runtime/device/KeyValueStore.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Image.h"
#include "runtime/video/VideoPlayer.h"
#include "startup/login/LoginSceneContentUI.h"
#include "ui/UIUtil.h"
#include "ui/widgets/UnitLoopScrollUI.h"

COMPONENT(LoginSceneDownloadPageUI)
COMPONENT(LoginSceneDownloadPageItem)

void LoginSceneDownloadPageUI::ActiveVideo(bool play) {
    if (!play) return videoPlayer->Stop();
    UIUtil::SetRawImage(rawImage_Video, videoPlayer->target);
    videoPlayer->Play();
}

void LoginSceneDownloadPageUI::SetExitPatchBtn(bool value) {
    auto hasDone = [](const char* step) { return KeyValueStore::Settings().Has(step); };
    const bool isKnown = hasDone("03_Practice_start") || hasDone("04_game_start");
    UIUtil::SetActive(txtTip, !value);
    UIUtil::SetActive(btnFirstPractice, !isKnown);
    UIUtil::SetActive(btnPractice, isKnown);
    UIUtil::SetActive(btnExitPatch, value && !isKnown);
    UIUtil::SetActive(btnOnward, value && isKnown);
}

void LoginSceneDownloadPageUI::SetTutorialSliderValue(float value) { uiContents->SetTutorialSliderValue(value); }
bool LoginSceneDownloadPageUI::isCompleteTutorial() const { return uiContents->isCompleteTutorial(); }
bool LoginSceneDownloadPageUI::Shuts() { return uiContents->Shuts(); }

void LoginSceneDownloadPageUI::OnClickOpenContent() {
    uiContents->Apply();
    uiContents->SetActive(true);
    UIUtil::SetActive(btnContents, false);
    UIUtil::SetActive(go_Pictures, false);
}

void LoginSceneDownloadPageUI::OnClickCloseContent() {
    uiContents->SetActive(false);
    UIUtil::SetActive(btnContents, true);
    UIUtil::SetActive(go_Pictures, true);
    if (!unitLoopScroll->itemCount()) unitLoopScroll->Apply(pictureCount);
}

void LoginSceneDownloadPageItem::Apply(int index) {
    constexpr int firstPicture = 3;
    UnitLoopScrollItem::Apply(index);
    UIUtil::SetImage(imgTutorial, "BG", Format("LOADING_IMG_{0:D3}", index + firstPicture));
}
