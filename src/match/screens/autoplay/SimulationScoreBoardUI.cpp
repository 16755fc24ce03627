#include "match/screens/autoplay/SimulationScoreBoardUI.h"

#include "cards/utility/TeamUtility.h"
#include "facts/match/GameSituation.h"
#include "facts/match/TeamInfo.h"
#include "match/data/GameInfo.h"
#include "match/flow/GameManager.h"
#include "match/flow/Instance.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Image.h"
#include "runtime/ui/Text.h"
#include "texts/MatchMenu.h"
#include "ui/UIUtil.h"
#include "ui/pictures/EmblemUtility.h"
#include "ui/style/UILabel.h"
#include "ui/widgets/cards/UnitTeamUI.h"

COMPONENT(SimulationScoreBoardInningUI)
COMPONENT(SimulationScoreBoardTeamUI)
COMPONENT(SimulationScoreBoardUI)

void SimulationScoreBoardInningUI::Apply(int inning) {
    const Match::GameInfo& info = Match::Instance::gameInfo();
    auto show = [&](const Ref<UILabel>& label, const Ref<SceneObject>& mark, Match::InningType half) {
        const bool isCurrent = inning == info.inning() && half == info.inningType();
        if (std::pair(inning, half) > std::pair(info.inning(), info.inningType()))
            UIUtil::SetText(label, Texts::notPlayedYet);
        else
            UIUtil::SetText(label, "{0}", info.gameScore.GetInningScore(inning, half));
        label->SetColorOption(isCurrent ? ColorUnit::State::Custom0 : ColorUnit::State::Normal);
        UIUtil::SetActive(mark, isCurrent);
    };
    UIUtil::SetText(txt_Title, "{0}", inning);
    show(txt_Away, goCurrent_A, Match::InningType::Top);
    show(txt_Home, goCurrent_H, Match::InningType::Bottom);
}

void SimulationScoreBoardInningUI::Apply_REC(std::string_view title, int away, int home) {
    Apply_REC(title, ToText(away), ToText(home));
}

void SimulationScoreBoardInningUI::Apply_REC(std::string_view title, std::string_view away, std::string_view home) {
    UIUtil::SetText(txt_Title, title);
    UIUtil::SetText(txt_Away, away);
    UIUtil::SetText(txt_Home, home);
}

void SimulationScoreBoardTeamUI::Apply(const Match::Team& team) {
    const auto emblem = Manage::Emblem::Utility::GetUserEmblem(team.teamInfo->userEmblemTID);
    unit_Team->Apply(team.teamInfo->teamTID);
    const bool hasOwnName =
        team.teamInfo->teamName != Manage::Utility::GetTeamName(team.teamInfo->teamTID, false, false);
    UIUtil::SetActive(txt_UserName, hasOwnName);
    UIUtil::SetActive(spr_Emblem, hasOwnName && emblem);
    UIUtil::SetImage(spr_Emblem, emblem);
    UIUtil::SetText(txt_UserName, team.teamInfo->teamName);
}

void SimulationScoreBoardUI::Apply() {
    using enum Match::GameSituationType;
    const Match::GameManager& match = *Match::Instance::gameMgr;
    awayUI->Apply(*match.awayTeam);
    homeUI->Apply(*match.homeTeam);
    for (size_t i = 0; i < inningUI.size(); ++i) inningUI[i]->Apply(int(i) + 1);

    constexpr auto top = Match::InningType::Top, bottom = Match::InningType::Bottom;
    auto count = [&](Match::InningType half, auto... kinds) {
        return int((match.gameSituation->GetListByType(kinds, half).size() + ...));
    };
    runUI->Apply_REC("R", match.gameInfo->awayScore(), match.gameInfo->homeScore());
    hitUI->Apply_REC("H", count(top, HIT, HIT_2B, HIT_3B, HR), count(bottom, HIT, HIT_2B, HIT_3B, HR));
    errorUI->Apply_REC("E", count(bottom, E), count(top, E));  // of the side in the field
    bbUI->Apply_REC("B", count(top, BB, HBP), count(bottom, BB, HBP));
}
