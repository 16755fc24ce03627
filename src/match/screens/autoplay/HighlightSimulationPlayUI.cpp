#include "match/screens/autoplay/HighlightSimulationPlayUI.h"

#include "match/data/GameInfo.h"
#include "match/flow/GameInterface.h"
#include "match/flow/Instance.h"
#include "runtime/object/Bind.h"
#include "runtime/object/Reflect.h"

COMPONENT(HighlightSimulationPlayUI)

void HighlightSimulationPlayUI::Init() {
    NewBases(+SimulationUI::Max);
    LoadUI(SimulationUI::simulation, "SimulationUI");
    LoadUI(SimulationUI::Intro, "GameHighlightIntroUI")->SetActive(false);
    Match::Instance::gameInterface().OnActiveActionPlay.Add(Bind(this, [this](bool isOn) { SetActive(isOn); }));
}

bool HighlightSimulationPlayUI::IsShownIn(State) const { return !Match::Instance::gameInfo().isShowSimulation; }
