#pragma once
#include "facts/season/awards/AwardRace.h"
#include "runtime/object/Action.h"
#include "ui/UIBase.h"
#include "ui/style/ColorUnit.h"

class Image;
class Text;
class UISprite;
class UnitCardUI;
class UnitPlayerUI;
class UnitTeamUI;

class LeagueSeasonPlayerRankItemUI : public UIBase {
public:
    void Apply(const MyClub::Season::Leader& leader);
    void SetLook(ColorUnit::State look);

    Action<> onSelectItem;

private:
    void ShowMedal(int ranking);
    void OnClickItem();

    Ref<UISprite> sprite_Select;
    Ref<UnitTeamUI> unit_Team;
    Ref<UnitPlayerUI> unit_Player;
    Ref<Text> text_Rank, text_Value;
    Ref<SceneObject> go_MyPlayer;
    Ref<Image> image_Rank;  // these two only on a ladder
    Ref<Text> text_CardKind;

    FIELDS(UIBase, sprite_Select, unit_Team, unit_Player, text_Rank, text_Value, go_MyPlayer, image_Rank, text_CardKind)
    METHODS(OnClickItem)
};

// The leaders of one board, and the card of the one who is chosen: at first the best.
class LeaderListUI : public UIBase {
public:
    void Apply(std::vector<MyClub::Season::Leader> newLeaders, int valueCaptionID);

    ColorUnit::State chosenLook = ColorUnit::State::Custom1;

private:
    void OnPlayerChange(size_t row);

    std::vector<Ref<LeagueSeasonPlayerRankItemUI>> rankItems;
    Ref<Text> text_ValueCaption;
    Ref<UnitCardUI> unit_Card;
    Ref<SceneObject> go_EmptyGroup;
    std::vector<MyClub::Season::Leader> leaders;

    FIELDS(UIBase, rankItems, text_ValueCaption, unit_Card, go_EmptyGroup)
};
