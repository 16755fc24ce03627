#include "startup/login/PatchStates.h"

#include "foundation/AppString.h"
#include "foundation/diagnostics/Attribution.h"
#include "runtime/base/Format.h"
#include "runtime/device/Device.h"
#include "runtime/driver/App.h"
#include "startup/login/LoginMessages.h"
#include "startup/login/LoginScene.h"
#include "startup/login/LoginSceneUI.h"
#include "startup/patch/AssetPatcher.h"
#include "startup/patch/CachingUtility.h"
#include "startup/patch/PatchAnalysisManager.h"
#include "texts/AppStringTBL.h"
#include "ui/boxes/MessageBoxUI.h"

using enum PatchPhase;
using enum LoginSequence;

void LoginSeq_AnalysisPatch::Enter() {
    sceneUI().SetPatchAnalysisUI(Texts::checkingWhatIsNew);
    AssetPatcher::Inst().ExecutePatch(PatchState::AnalysisPatchList, Bind(&scene, [this] { PatchComplete(); }));
}

void LoginSeq_AnalysisPatch::PatchComplete() {
    if (uint64_t(Device::FreeSpace()) >= PatchAnalysisManager::GetPatchFileSize({Essential, Base}))
        ChangeState(SEQ_GAMEINTRO);
    else
        LoginMessages::NoRoom();
}

void LoginSeq_GameIntro::Enter() {
    sceneUI().PlayIntro(Bind(&scene, [this] { OnStart(); }));
}

void LoginSeq_GameIntro::OnStart() { ChangeState(AssetPatcher::isPatchMode() ? SEQ_CACHING : SEQ_PATCH_COMPLETE); }

void LoginSeq_Caching::Enter() {
    auto& assets = AssetPatcher::Inst();
    assets.onCachedAssetLoading = Bind(&scene, [this](float rate) { sceneUI().SetCachingUI(rate); });
    assets.ExecutePatch(PatchState::CachingPatch, Bind(&scene, [this] { PatchComplete(); }));
}

void LoginSeq_Caching::PatchComplete() {
    uint64_t size = PatchAnalysisManager::GetPatchFileSize({Essential, Base});
    // The optional ones come unasked, but not from a friend's host: he may name any.
    if (!App::options().join.empty()) size += PatchAnalysisManager::GetPatchFileSize({Optional});
    // After a download there may be damage to tell of, or a game of pairs that the player wants to finish.
    bool endsDownload = scene.previousState() == SEQ_OPTIONAL_PATCH;
    if (endsDownload && (size == 0 || PatchAnalysisManager::isValidDamagedDownLoad()))
        ChangeState(SEQ_PATCH_COMPLETE);
    else
        sceneUI().SetPatchSize(size);
}

void LoginSeq_Download::Enter() {
    auto& assets = AssetPatcher::Inst();
    patchSize = PatchAnalysisManager::GetPatchFileSize({phase});
    assets.onDownLoading = Bind(&scene, [this](uint64_t current, uint64_t total) { OnDownLoading(current, total); });
    assets.ExecutePatch(PatchState::DownloadPatch, Bind(&scene, [this] { PatchComplete(); }), phase);
}

void LoginSeq_Download::OnDownLoading(uint64_t current, uint64_t total) {
    float value = float(current) / float(total);
    if (phase == Optional) return sceneUI().SetPatchStateUI(phase, value, Format("{0}/{1}", current, total));
    sceneUI().SetPatchStateUI(
        phase, value, Format("{0}%", int(value * 100)),
        Format("{0} / {1}", CachingUtility::GetDataSize(current), CachingUtility::GetDataSize(total)));
    sceneUI().SetTutorialSliderValue(phase == Base ? 1 : float(current) / float(patchSize));
}

// While the tutorial is played nothing is closed or built anew under it: its end leads on.
void LoginSeq_Patch::PatchComplete() {
    if (!scene.isTutorial) MessageBoxUI::Close(true);  // a question that came up while it ran
    if (AssetPatcher::existOptionalPatch())
        ChangeState(SEQ_OPTIONAL_PATCH);
    else if (!scene.isTutorial)
        ChangeState(SEQ_PATCH_COMPLETE);
}

void LoginSeq_OptionalPatch::PatchComplete() {
    if (!scene.isTutorial) ChangeState(SEQ_CACHING);
}

void LoginSeq_DamagedPatch::PatchComplete() {
    if (!scene.isTutorial) ChangeState(SEQ_PATCH_COMPLETE);
}

void LoginSeq_PatchComplete::Enter() {
    if (PatchAnalysisManager::isValidDamagedDownLoad())
        return LoginMessages::Ask(Texts::filesArrivedDamaged, Bind(&scene, [this] { ChangeState(SEQ_DAMAGED_PATCH); }),
                                  LoginMessages::ToLogo);
    if (!scene.LoadAppData()) return;
    sceneUI().SetPatchComplete();
    sceneUI().SetResultText(AppString::GetString(Texts::everythingIsReady));
    sceneUI().SetFileCheckButton(AssetPatcher::isPatchMode());
    GameGlobal::AttributionEvent("03_resource_download_complete");
}

void LoginSeq_FileCheck::Enter() {
    auto& assets = AssetPatcher::Inst();
    OnFileChecking(0);
    assets.onCachedAssetLoading = Bind(&scene, [this](float rate) { OnFileChecking(rate); });
    assets.ExecutePatch(PatchState::FileCheck, Bind(&scene, [this] { CheckComplete(); }));
}

void LoginSeq_FileCheck::OnFileChecking(float rate) { sceneUI().SetPatchStateUI(rate, Format("{0:0}%", rate * 100)); }

// With packages missing the game can't be played: who doesn't want them begins again.
void LoginSeq_FileCheck::CheckComplete() {
    if (PatchAnalysisManager::isValidDownLoad() || AssetPatcher::existOptionalPatch())
        LoginMessages::Ask(Texts::filesMissingOrDamaged,
                           Bind(&scene, [this] { ChangeState(SEQ_ESSENTIAL_PATCH, true); }), LoginMessages::ToLogo);
    else
        MessageBoxUI::Open(MsgType::Ok, Texts::allFilesAreFine,
                           Bind(&scene, [this](MsgID) { ChangeState(SEQ_PATCH_COMPLETE, true); }));
}
