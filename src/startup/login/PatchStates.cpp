#include "startup/login/PatchStates.h"

#include "foundation/AppString.h"
#include "match/data/GameGlobal.h"
#include "runtime/device/Device.h"
#include "startup/AssetManager.h"
#include "startup/login/LoginScene.h"
#include "startup/login/LoginSceneUI.h"
#include "startup/patch/AssetDownloader.h"
#include "ui/boxes/MessageBoxUI.h"

using enum PatchPhase;

void LoginSeq_AnalisysPatch::Enter() {
    sceneUI().SetState(999069);
    downloader().ExecutePatch(PatchState::AnalisysPatchList, Bind(&scene, [this] { PatchComplete(); }));
}

void LoginSeq_AnalisysPatch::PatchComplete() {
    if (uint64_t(Device::FreeSpace()) >= downloader().analysis.GetPatchFileSize({Essential, Base}))
        ChangeState(LoginSequence::SEQ_GAMEINTRO);
    else
        scene.BackToLogo(999092, 900958);
}

void LoginSeq_GameIntro::Enter() {
    sceneUI().PlayIntro(Bind(&scene, [this] { OnStart(); }));
}

void LoginSeq_GameIntro::OnStart() {
    ChangeState(AssetManager::isPatchMode() ? LoginSequence::SEQ_CACHING : LoginSequence::SEQ_PATCH_COMPLETE);
}

void LoginSeq_Caching::Enter() {
    downloader().onCachedAssetLoading = Bind(&scene, [this](float rate) { sceneUI().SetCaching(rate); });
    downloader().ExecutePatch(PatchState::CachingPatch, Bind(&scene, [this] { PatchComplete(); }));
}

void LoginSeq_Caching::PatchComplete() {
    sceneUI().SetPatchSize(downloader().analysis.GetPatchFileSize({Essential, Base}));
}

void LoginSeq_Download::Enter() {
    downloader().onDownLoading =
        Bind(&scene, [this](uint64_t current, uint64_t total) { sceneUI().SetDownload(phase, current, total); });
    downloader().ExecutePatch(PatchState::DownloadPatch, Bind(&scene, [this] { PatchComplete(); }), phase);
}

void LoginSeq_Patch::PatchComplete() {
    MessageBoxUI::Close(true);  // a question that came up while it ran
    ChangeState(downloader().analysis.isValidDownLoad(Optional) ? LoginSequence::SEQ_OPTIONAL_PATCH
                                                                : LoginSequence::SEQ_PATCH_COMPLETE);
}

void LoginSeq_PatchComplete::Enter() {
    if (downloader().analysis.isValidDownLoad(Damaged)) {
        MessageBoxUI::Open({.msgType = MsgType::OkCancel,
                            .msg = AppString::GetString(999090),
                            .onMessage = Bind(&scene,
                                              [this](MsgID answer) {
                                                  if (answer == MsgID::Ok)
                                                      ChangeState(LoginSequence::SEQ_DAMAGED_PATCH);
                                                  else
                                                      LoginScene::ToLogo();
                                              }),
                            .title = AppString::GetString(999103),
                            .ok = AppString::GetString(999104),
                            .cancel = AppString::GetString(999105)});
        return;
    }
    if (!scene.LoadAppData()) return;
    sceneUI().SetExitPatch();
    sceneUI().SetFileCheckButton(AssetManager::isPatchMode());
    GameGlobal::AttributionEvent("03_resource_download_complete");
}

void LoginSeq_FileCheck::Enter() {
    sceneUI().SetFileCheckButton(false);
    downloader().onCachedAssetLoading = Bind(&scene, [this](float rate) { sceneUI().SetCaching(rate); });
    downloader().ExecutePatch(PatchState::FileCheck, Bind(&scene, [this] { CheckComplete(); }));
}

void LoginSeq_FileCheck::CheckComplete() {
    auto next = [this](LoginSequence state) {
        return Bind(&scene, [this, state](MsgID answer) {
            ChangeState(answer == MsgID::Ok ? state : LoginSequence::SEQ_PATCH_COMPLETE, true);
        });
    };
    if (downloader().analysis.isValidDownLoad() || downloader().analysis.isValidDownLoad(Optional))
        MessageBoxUI::Open(MsgType::OkCancel, 999079, next(LoginSequence::SEQ_ESSENTIAL_PATCH));
    else
        MessageBoxUI::Open(MsgType::Ok, 999078, next(LoginSequence::SEQ_PATCH_COMPLETE));
}
