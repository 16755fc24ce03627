/*
 * Adds two exhibits to the club's gallery, the popup of goals and the summary of a match, both
 * filled with generated goals.
 */
#include "facts/missions/MissionManager.h"
#include "match/missions/GameMission.h"
#include "match/missions/MissionGamePlayInfoUI.h"
#include "match/missions/PlayMissionDetailBoxUI.h"
#include "match/missions/PlayMissionPresenter.h"
#include "ui/gallery/ClubGallery.h"

namespace {
constexpr auto shownMode = Mission::Play::ContentsType::MyClubVersusAction;

// The first of each kind is cleared.
void MakeUpGoals() {
    // Works on the manager's own list, the one PlayMissionPresenter reads, so the generated goals
    // stay there after the exhibit is closed.
    for (auto& mission : MissionManager::Inst().playMissionMgr.missionList) {
        if (mission.contentsType != shownMode) continue;
        mission.GenerateMissions();
        if (!mission.items.empty()) mission.items[0].SetCount(mission.items[0].maxCount);
    }
}

// The array is there for its initializers, which call Add when the program starts. The goals made
// in the second exhibit may go at the end of its lambda because Show keeps no reference to them.
const bool areGoalsShown[] = {
    ClubGallery::Add("GoalsInDetail",
                     [](auto&) {
                         MakeUpGoals();
                         PlayMissionDetailBoxUI::Open({PlayMissionDetailBoxUI::SetInfo::UIStyle::Detail, shownMode});
                     }),
    ClubGallery::Add("GoalsSummary", [](const Ref<SceneObject>& stage) {
        MakeUpGoals();
        Match::GameMission goals;
        goals.Init(Match::GameSubMode::MyClub_Ladder);
        UIBase::MakeUI<MissionGamePlayInfoUI>(stage, UIResc("GamePlay", "MissionGamePlayInfoUI"))->Show(goals);
    })};
}  // namespace
