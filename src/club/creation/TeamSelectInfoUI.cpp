#include "club/creation/TeamSelectInfoUI.h"

#include "cards/tables/TeamListTBL.h"
#include "engine/core/GameGlobal.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Image.h"
#include "runtime/ui/Text.h"
#include "texts/Club.h"
#include "ui/UIUtil.h"
#include "ui/pictures/TeamArt.h"
#include "ui/widgets/cards/UnitTeamUI.h"
#include "ui/widgets/motion/TweenValue.h"

COMPONENT(TeamSelectInfoUI)
COMPONENT(TeamSelectInfoUI::OverallUI)

void TeamSelectInfoUI::OverallUI::Apply(int overall, bool countsUp) {
    constexpr float countSeconds = 1;
    const float rate = float(overall) / float(GameGlobal::maxStatusLimit());
    tweener->Stop();
    if (!countsUp) return Show(float(overall), rate);
    tweener->onPlaying = tweener->onFinish = Bind(this, [=, this](float part) {
        Show(std::lerp(float(GameGlobal::minStatusLimit()), float(overall), part), rate * part);
    });
    tweener->onPlaying(0);
    tweener->Play(0, 1, countSeconds);
}

void TeamSelectInfoUI::OverallUI::Show(float overall, float rate) {
    UIUtil::SetText(label_Overall, "{0}", int(overall));
    UIUtil::SetSlider(slider, rate);
}

void TeamSelectInfoUI::Apply(const TeamSelect::TeamBase& team) {
    ApplySlider(team.teamOverall);
    ApplyTeamResc(team.teamTID);
    ApplyTeamUnit(team.teamGroupTID);
}

void TeamSelectInfoUI::ApplySlider(const std::optional<TeamOverallData>& overall) {
    UIUtil::SetActive(uiOverallPitcher, overall.has_value());
    UIUtil::SetActive(uiOverallBatter, overall.has_value());
    if (!overall) return;
    const bool isFirst = !isLoaded;
    isLoaded = true;
    uiOverallPitcher->Apply(overall->pitcherOVR, isFirst);
    uiOverallBatter->Apply(overall->batterOVR, isFirst);
}

void TeamSelectInfoUI::ApplyTeamResc(int teamTID) {
    using namespace Manage::Utility;
    auto pictures = TeamResourceTBL::GetData(teamTID);
    if (!pictures) return;
    UIUtil::SetImage(imgMainBG, GetSpriteTeamSelectBG(pictures->createBG));
    UIUtil::SetImage(imgBatter, GetSpriteTeamSelectPlayer(pictures->mainBatterImage));
    UIUtil::SetImage(imgPitcher, GetSpriteTeamSelectPlayer(pictures->mainPitcherImage));
    UIUtil::SetImage(sprite_Effect, GetSpriteTeamSelectEffect(pictures->createEffect));
}

void TeamSelectInfoUI::ApplyTeamUnit(int teamGroupTID) {
    unitTeamUI->ApplyByGroupTID(teamGroupTID);
    auto team = TeamListTBL::GetDataByTeamGroupTID(teamGroupTID);
    if (!team) return;
    UIUtil::SetText(label_Since, Texts::sinceYear, team->foundationYear);
    UIUtil::SetText(label_WinCount, Texts::titlesOfClub, team->championshipCount);
}
