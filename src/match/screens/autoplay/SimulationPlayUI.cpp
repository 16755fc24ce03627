#include "match/screens/autoplay/SimulationPlayUI.h"

#include "match/data/GameInfo.h"
#include "match/flow/GameInterface.h"
#include "match/flow/GameManager.h"
#include "match/flow/Instance.h"
#include "match/screens/autoplay/GameSimulationDetailUI.h"
#include "match/screens/autoplay/GameSimulationSettingUI.h"
#include "runtime/object/Bind.h"
#include "runtime/object/Reflect.h"

COMPONENT(SimulationPlayUI)

void SimulationPlayUI::Init() {
    NewBases(+SimulationUI::Max);
    detailUI = LoadUI<GameSimulationDetailUI>(SimulationUI::Detail, "GameSimulDetailUI");
    detailUI->SetActive(false);
    auto settingUI = LoadUI<GameSimulationSettingUI>(SimulationUI::Settings, "GameSimulationSettingUI");
    settingUI->onDetail = Bind(this, &SimulationPlayUI::OnSimulationDetail);
}

// A button that is hidden while it is held lets go, so the details end with auto play.
void SimulationPlayUI::OnSimulationDetail(bool isDetail) {
    if (!Match::Instance::gameMgr) return;
    Match::Instance::gameInfo().isShowSimulation = isDetail;
    Match::Instance::gameInterface().OnActiveActionPlay(!isDetail);
    detailUI->OnSimulDetailInfo(isDetail);
}
