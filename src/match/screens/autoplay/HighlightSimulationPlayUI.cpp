#include "match/screens/autoplay/HighlightSimulationPlayUI.h"

#include "runtime/object/Reflect.h"

COMPONENT(HighlightSimulationPlayUI)

void HighlightSimulationPlayUI::Init() {
    NewBases(+SimulationUI::Max);
    LoadUI(SimulationUI::simulation, "SimulationUI");
    LoadUI(SimulationUI::Intro, "GameHighlightIntroUI")->SetActive(false);
}
