/*
 * Fills one team's side of the versus card from a team and the text lines handed in by
 * MatchStartUI.
 */
#include "match/results/MatchStartTeamUI.h"

#include "cardviews/card/UnitCardUI.h"
#include "facts/match/TeamInfo.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Image.h"
#include "runtime/ui/Text.h"
#include "ui/UIUtil.h"
#include "ui/pictures/EmblemUtility.h"
#include "ui/widgets/cards/UnitTeamUI.h"

COMPONENT(MatchStartTeamUI)

void MatchStartTeamUI::Apply(const Shared<Match::TeamInfo>& team, std::string_view topData, std::string_view middleData,
                             std::string_view botData, const Shared<Sprite>& emblem,
                             MatchStartUI::MatchType matchType) {
    using enum MatchStartUI::MatchType;
    // Without a team nothing is touched, so the side keeps whatever it showed before.
    if (!team) return;
    unit_CardUI->Apply(team->startPitcher());
    unit_TeamUI->Apply(team->teamTID);
    UIUtil::SetText(text_UserName, team->teamName);

    UIUtil::SetText(text_TopData, topData);
    UIUtil::SetText(text_MiddleData, middleData);
    UIUtil::SetText(text_BotData, botData);
    // A placement match matches neither test, so both objects go dark.
    UIUtil::SetActive(go_QuickMatch, matchType == QuickMatch);
    UIUtil::SetActive(go_Nromal, matchType == NormalMatch);

    // The user's emblem is looked up from the team, while the other one is chosen by the caller
    // and may be empty.
    UIUtil::SetImage(image_UserEmblem, Manage::Emblem::Utility::GetUserEmblem(team->userEmblemTID));
    UIUtil::SetImage(image_Emblem, emblem);
    // Needs both a sprite and a match other than placement, since an image without a sprite has
    // nothing to show.
    UIUtil::SetActive(image_Emblem, emblem && matchType != PlacementMatch);
}
