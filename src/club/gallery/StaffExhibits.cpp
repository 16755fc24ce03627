#include "cardviews/teamdeck/BuffStatTableUI.h"
#include "club/coach/screens/HeadCoachMiniUI.h"
#include "facts/club/coach/TeamHeadCoach.h"
#include "ui/gallery/ClubGallery.h"

namespace {
MyClub::TeamHeadCoach GreatestCoach() {
    constexpr int week = 7 * 24 * 3600;
    MyClub::TeamHeadCoach coach;
    coach.ApplyCoach(MyClubHeadCoachKindTBL::GetDatas().back().TID, week);
    return coach;
}

const bool showsCoachPanel = ClubGallery::Add("CoachPanel", [](const Ref<SceneObject>& stage) {
    UIBase::MakeUI<HeadCoachMiniUI>(stage, UIResc("widgets", "HeadCoachMini"))->Apply(GreatestCoach(), true);
});

const bool showsEmptyCoachPanel = ClubGallery::Add("CoachPanelEmpty", [](const Ref<SceneObject>& stage) {
    UIBase::MakeUI<HeadCoachMiniUI>(stage, UIResc("widgets", "HeadCoachMini"))->Apply({}, true);
});

const bool showsCoachTable = ClubGallery::Add("CoachTable", [](const Ref<SceneObject>& stage) {
    auto coach = GreatestCoach();
    UIBase::MakeUI<BuffStatTableUI>(stage, UIResc("widgets", "BuffTable"))->Apply(&coach, true);
});
}  // namespace
