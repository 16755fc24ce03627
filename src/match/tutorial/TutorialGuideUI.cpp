/*
 * Shows the help page that fits the moment and holds the match while it is read. SetGuideActive
 * makes a topic from the state and the side, GuidePages::TrueFor makes a page number from the
 * topic and the options, and Apply shows that page alone. Init must have run first: it collects
 * the pages from goRoot, and their order there is their number.
 */
#include "match/tutorial/TutorialGuideUI.h"

#include "match/data/Team.h"
#include "match/flow/GameInterface.h"
#include "match/flow/GameManager.h"
#include "match/flow/Instance.h"
#include "match/rules/atbat/BatAim.h"
#include "match/tutorial/GuideTables.h"
#include "runtime/object/Reflect.h"
#include "ui/UIUtil.h"
#include "ui/widgets/UnitStringUI.h"

COMPONENT(TutorialGuideStepUI)
COMPONENT(TutorialGuideUI)

int GuidePages::TrueFor(Topic topic) {
    const bool isSecond = topic == Topic::Running    ? GameSetting::IsPlayOptionAutoRunning
                          : topic == Topic::Fielding ? GameSetting::IsPlayOptionAutoDefense
                                                     : Match::BatAim::isNewScheme();
    // A topic has two neighbouring pages: Running is topic 1, so it gives page 2, or 3 with
    // automatic running.
    return 2 * +topic + isSecond;
}

void TutorialGuideStepUI::Apply(int index) {
    // Pages count from 0 and the table's steps from 1.
    const auto page = TutorialGuidStringTBL::GetData(index + 1);
    if (!page) return;
    for (int slot = 0; int stringID : page->strings) UnitStringUI::Set(strings, slot++, stringID);
    // The first string is the title and has no row: four strings show three rows.
    const size_t steps = page->strings.size() - 1;
    for (size_t row = 0; row < rows.size(); ++row) UIUtil::SetActive(rows[row], row < steps);
}

void TutorialGuideUI::Init() {
    stepsUI.clear();
    for (auto& page : goRoot->children()) {
        stepsUI.push_back(page->Get<TutorialGuideStepUI>());
        // The page is already in the list, so its index is the size less one.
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
    using GuidePages::Topic;
    const auto state = Match::Instance::gameMgr->GetGameState();
    // In other states there are no controls to explain, and Close also lets the match run on.
    if (state != Ready2Hit && state != Control) return Close();
    const bool isBatting = Match::Instance::attackTeam().isMyTeam();
    Match::Instance::gameInterface().OnPause(true);
    const Topic topic = state == Ready2Hit ? (isBatting ? Topic::Batting : Topic::Pitching)
                                           : (isBatting ? Topic::Running : Topic::Fielding);
    Apply(GuidePages::TrueFor(topic));
}

void TutorialGuideUI::OnEnter(Match::GameStateType state) {
    if (state == Match::GameStateType::None) SetActive(false);
}

void TutorialGuideUI::Close() {
    SetActive(false);
    Match::Instance::gameInterface().OnPause(false);
}

void TutorialGuideUI::OnClickClose() {
    // The listener is called after the match has been released. The back key goes through Close
    // alone and doesn't call it.
    Close();
    onClickTutorial();
}
