/*
 * Builds the addresses on the download host and keeps the state of the step that is running.
 * Execute notes the phase and starts the step, which then ends in OnFinish or in Fail. Both clear
 * the phase before they tell AssetPatcher, so its listener may start another step from within the
 * call.
 */
#include "startup/patch/AssetDownloader.h"

#include "foundation/config/AppConfig.h"
#include "foundation/config/Config.h"
#include "runtime/object/Reflect.h"
#include "runtime/object/Stage.h"
#include "startup/patch/AssetPatcher.h"
#include "startup/patch/PatchAnalysisManager.h"

COMPONENT(AssetDownloaderUI)

const std::string& AssetDownloader::rootURL() { return Config::serverConfig().downloadHost; }

std::string AssetDownloader::GetProjectName() {
    using enum AppConfigData::Project;
    switch (AppConfig::appConfigData().project) {
        case Develop: return "RLX3_DEV";
        case QA: return "RLX3_QA";
        case SubMission: return "RLX3_SM";
        case Live: return "RLX3_LIVE";
        default: return {};
    }
}

std::string AssetDownloader::GetURL(const std::string& file) {
    std::string version = AppConfigData::gameVersion();
    // Version 1.2.3 becomes the folder 123, below the project and above the market.
    std::erase(version, '.');
    return GetURL_Project(version + "/" + NameOf(AppConfig::appConfigData().market) + "/" + file);
}

std::string AssetDownloader::GetURL_Project(const std::string& file) {
    return rootURL() + "/" + GetProjectName() + "/" + file;
}

std::unique_ptr<Transfer> AssetDownloader::Fetch(const std::string& url) {
    constexpr uint64_t longestDocument = 16 * 1024 * 1024;
    return std::make_unique<Transfer>([url](Transfer& transfer) { return transfer.Get(url, longestDocument); });
}

void AssetDownloader::Execute(PatchState patchState, PatchPhase phase) {
    // A phase that is already running isn't started twice. Steps without a phase pass None and are
    // never held back here.
    if (phase != PatchPhase::None && phase == downLoadPhase) return;
    // Must come before the step starts, since DownloadPatch reads the phase as soon as it is
    // entered.
    downLoadPhase = phase;
    downloadProtocol.Execute(patchState);
}

void AssetDownloader::Cancel() {
    if (downloaderUI) downloaderUI->StopRoutines();
    isDownloading = false;
    downLoadPhase = PatchPhase::None;
    PatchAnalysisManager::damagedResc().clear();  // the next analysis finds them missing
}

void AssetDownloader::StartTask(Routine task) {
    // Created with the first task, so Cancel has to allow for there being none yet.
    if (!downloaderUI) downloaderUI = Stage::Create("[AssetDownLoader]", &Stage::Kept()).Add<AssetDownloaderUI>();
    downloaderUI->StartRoutine(std::move(task));
}

void AssetDownloader::OnFinish() {
    // After the essential phase the flag stays set, and so DownloadPatch goes on with the same
    // byte counts in the base phase.
    if (downLoadPhase != PatchPhase::Essential) isDownloading = false;
    downLoadPhase = PatchPhase::None;
    AssetPatcher::Inst().OnDownloadFinish();
}

void AssetDownloader::Fail(PatchFailure why) {
    Cancel();
    AssetPatcher::Inst().onFailed(why);
}
