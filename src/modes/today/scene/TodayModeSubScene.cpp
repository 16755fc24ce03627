#include "modes/today/scene/TodayModeSubScene.h"

#include "facts/today/TodayModeManager.h"
#include "foundation/app/DataCenter.h"
#include "modes/today/scene/TodayModeScene.h"
#include "ui/app/ShopEntry.h"

namespace {
// The number that AppMove and offers have for it.
int TodaySceneNo(TodayModeSubScene::Type type) {
    using enum TodayModeSubSceneType;
    switch (type) {
        case LivePrediction: return 50010000;
        case Player1Pick: return 50020000;
        case MatchResult: return 50030000;
        default: return 0;
    }
}
}  // namespace

void TodayModeSubScene::Enter() { Shop::Utility::CheckTimeLimit(TodaySceneNo(sceneType)); }

TodayModeSceneUI& TodayModeSubScene::sceneUI() const { return *scene.sceneUI; }
DataCenter::TodayModeManager& TodayModeSubScene::todayMgr() { return *DataCenter::Inst::todayMgr; }
