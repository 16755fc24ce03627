/*
 * Declares the side of the versus card that MatchStartUI holds twice, once for away and once for
 * home, and fills through a single Apply.
 */
#pragma once
#include "match/results/MatchStartUI.h"

class Image;
class UnitCardUI;
class UnitTeamUI;
namespace Match {
class TeamInfo;
}

// One team's half of the versus card.
class MatchStartTeamUI : public UIBase {
public:
    // The text lines are views, read during the call, and an empty team makes the call do nothing.
    void Apply(const Shared<Match::TeamInfo>& team, std::string_view topData, std::string_view middleData,
               std::string_view botData, const Shared<Sprite>& emblem, MatchStartUI::MatchType matchType);

private:
    Ref<UnitCardUI> unit_CardUI;
    Ref<UnitTeamUI> unit_TeamUI;
    Ref<Text> text_UserName, text_TopData, text_MiddleData, text_BotData;
    Ref<Image> image_Emblem, image_UserEmblem;
    Ref<SceneObject> go_QuickMatch, go_Nromal;

    FIELDS(UIBase, unit_CardUI, unit_TeamUI, text_UserName, text_TopData, text_MiddleData, text_BotData, image_Emblem,
           image_UserEmblem, go_QuickMatch, go_Nromal)
};
