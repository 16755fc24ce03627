#include "startup/progress/TutorialDownloadUI.h"

#include "facts/match/GameData.h"
#include "foundation/diagnostics/Attribution.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Text.h"
#include "startup/patch/AssetDownloader.h"
#include "startup/patch/AssetPatcher.h"
#include "texts/AppStringTBL.h"
#include "texts/TutorialDownload.h"
#include "ui/UIUtil.h"
#include "ui/boxes/MessageBoxUI.h"
#include "ui/style/ColorSetter.h"

COMPONENT(TutorialDownloadUI)

namespace {
float DownloadRate() {
    auto& downloader = *AssetPatcher::Inst().downloader;
    return downloader.isDownloading ? float(downloader.currDownloadSize) / float(downloader.totalDownloadSize) : 1;
}
}  // namespace

void TutorialDownloadUI::Init() {
    isComplete = !AssetPatcher::Inst().isDownloading();
    ShowProgress(DownloadRate());
    SetDesc(Texts::standsAreFillingUp);
}

void TutorialDownloadUI::SetDesc(int stringID) { UIUtil::SetText(txt_Desc, stringID); }

void TutorialDownloadUI::OnEnter(Match::GameStateType state) {
    auto& match = GameData::matchDataMgr;
    SetActive(match && match->gameMode == Match::GameMode::Tutorial &&
              match->gameSubMode != Match::GameSubMode::Tutorial_Main && state != Match::GameStateType::HomeRun);
}

void TutorialDownloadUI::OnFrame() {
    ShowProgress(DownloadRate());
    if (isUpdate && !AssetPatcher::Inst().isDownloading()) Complete();
}

void TutorialDownloadUI::ShowProgress(float rate) {
    if (shownRate == rate) return;
    shownRate = rate;
    UIUtil::SetSlider(sld_patch, rate);
    UIUtil::SetText(txt_patchState, Texts::percent, int(rate * 100));
    // From the middle on the number stands on the bar's light.
    ColorSetterUtil::SetColorSetter(txt_patchState,
                                    rate > 0.5f ? ColorSetter::State::Custom0 : ColorSetter::State::Normal);
}

void TutorialDownloadUI::Complete() {
    isUpdate = false;
    SetDesc(Texts::downloadIsReady);
    GameGlobal::AttributionEvent("03_resource_download_complete");
    if (isComplete) return;
    MessageBoxUI::Open(MsgType::OkCancel, Texts::downloadDoneLeavePractice, Bind(this, [this](MsgID answer) {
                           isComplete = true;
                           if (answer == MsgID::Ok) onExit();
                       }));
}
