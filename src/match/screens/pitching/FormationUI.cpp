#include "match/screens/pitching/FormationUI.h"

#include "engine/core/InfoContainer.h"
#include "engine/core/Instance.h"
#include "engine/defense/DefenseTables.h"
#include "match/flow/GameInterface.h"
#include "match/flow/GameManager.h"
#include "match/flow/Instance.h"
#include "match/rules/GameAct.h"
#include "match/screens/controls/CommonControlUI.h"
#include "presentation/sound/AppSound.h"
#include "runtime/asset/Atlas.h"
#include "runtime/object/Bind.h"
#include "runtime/object/Reflect.h"
#include "ui/UIUtil.h"

COMPONENT(FormationUI)

namespace {
// Each formation's text says what it is called, and the one so much further on what it is good for.
constexpr int adviceAfterName = 100;
constexpr size_t nameText = 0, adviceText = 1, chosenMark = 0;  // of a choice
constexpr size_t presentText = 1;                               // of the button that opens them

Row<FormationData> FormationOfGroup(int group) {
    return DefenseFormationTBL::GetFormationData_ByGroupTID(Engine::Instance::INFO_CONTAINER().stadiumTID, group);
}
}  // namespace

void FormationUI::Init() {
    for (size_t index = 0; index < item_Formations.size(); ++index) {
        const int group = int(index) + 1;
        item_Formations[index]->onClick.Add(Bind(this, [this, group] { OnChoose(group); }));
    }
}

bool FormationUI::IsShownIn(State state) const {
    return state == State::Ready2Hit && !Match::Instance::gameMgr->isTutorialGame();
}

void FormationUI::Apply(State) {
    go_List->SetActive(false);
    for (size_t index = 0; index < item_Formations.size(); ++index) {
        const auto formation = FormationOfGroup(int(index) + 1);
        CommonControlItemUI& item = *item_Formations[index];
        item.SetActive(bool(formation));
        if (!formation) continue;
        item.SetSprite(UIUtil::GetAtlas("Formation")->Find(formation->mapIcon));
        item.SetText(formation->formNameTID, nameText);
        item.SetText(formation->formNameTID + adviceAfterName, adviceText);
    }
    ShowChosen();
}

void FormationUI::ShowChosen() {
    const int chosen = Match::Instance::gameMgr->gameAct->shift.shiftFormTID;
    for (size_t index = 0; index < item_Formations.size(); ++index)
        item_Formations[index]->SetActiveItemObject(int(index) + 1 == chosen, chosenMark);
    if (const auto formation = FormationOfGroup(chosen)) item_Open->SetText(formation->formNameTID, presentText);
}

void FormationUI::OnList() {
    AppSound::PlayUISound(UIEffectSound::Select);
    go_List->SetActive(!go_List->Active());
}

void FormationUI::OnChoose(int group) {
    AppSound::PlayUISound(UIEffectSound::Select);
    go_List->SetActive(false);
    Match::Instance::gameInterface().OnSwitchDefenseFormation(group);
    ShowChosen();
}

// A pause lies over the list.
bool FormationUI::Shuts() {
    if (!go_List->Active() || Match::Instance::isPaused) return false;
    go_List->SetActive(false);
    return true;
}
