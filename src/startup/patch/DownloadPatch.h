#pragma once
#include "startup/patch/PatchAnalysisManager.h"
#include "startup/patch/PatchSteps.h"

// Downloads and opens the packages of the downloader's phase. What arrives damaged is noted, and the others go on.
class DownloadPatch : public AssetBundlePatchState {
public:
    using AssetBundlePatchState::AssetBundlePatchState;
    void Enter() override;

private:
    void BeginRun(PatchPhase phase);
    Routine Download(PatchAnalysisManager::Packages downList);
};
