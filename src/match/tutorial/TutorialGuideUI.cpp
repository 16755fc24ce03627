#include "match/tutorial/TutorialGuideUI.h"

#include "match/data/Team.h"
#include "match/flow/GameInterface.h"
#include "match/flow/GameManager.h"
#include "match/flow/Instance.h"
#include "match/tutorial/GuideTables.h"
#include "runtime/object/Reflect.h"
#include "ui/widgets/UnitStringUI.h"

COMPONENT(TutorialGuideStepUI)
COMPONENT(TutorialGuideUI)

void TutorialGuideStepUI::Apply(int index) {
    const auto page = TutorialGuidStringTBL::GetData(index + 1);
    if (!page) return;
    for (int slot = 0; int stringID : page->strings) UnitStringUI::Set(strings, slot++, stringID);
}

void TutorialGuideUI::Init() {
    stepsUI.clear();
    for (auto& page : goRoot->children()) {
        stepsUI.push_back(page->Get<TutorialGuideStepUI>());
        stepsUI.back()->Apply(int(stepsUI.size()) - 1);
    }
    SetActive(false);
}

void TutorialGuideUI::Apply(int index) {
    for (int page = 0; auto& step : stepsUI) step->SetActive(page++ == index);
    SetActive(true);
}

void TutorialGuideUI::SetGuideActive() {
    using enum Match::GameStateType;
    enum Page { Batting, Running, Pitching, Fielding };
    const auto state = Match::Instance::gameMgr->GetGameState();
    if (state != Ready2Hit && state != Control) return Close();
    const bool isBatting = Match::Instance::attackTeam().isMyTeam();
    Match::Instance::gameInterface().OnPause(true);
    Apply(state == Ready2Hit ? (isBatting ? Batting : Pitching) : (isBatting ? Running : Fielding));
}

void TutorialGuideUI::OnEnter(Match::GameStateType state) {
    if (state == Match::GameStateType::None) SetActive(false);
}

bool TutorialGuideUI::Shuts() {
    Close();
    return true;
}

void TutorialGuideUI::Close() {
    SetActive(false);
    Match::Instance::gameInterface().OnPause(false);
}

void TutorialGuideUI::OnClickClose() {
    Close();
    onClickTutorial();
}
