#pragma once
#include "cards/items/ItemUnit.h"
#include "club/season/finale/pages/SeasonSeriesResultBoxUI.h"
#include "runtime/object/Action.h"

class ColorSetter;
class PlayerBase;
class Text;
class UnitCardUI;
class UnitItemUI;
class UnitTeamUI;

// One thing that there was to win, and its prize. A tap opens the page that tells all about it.
class SeasonSeriesResultItemUI : public UIBase {
public:
    enum class Prize { Won, Missed };

    void SetSubTitle(std::string_view text);
    void SetCount(std::string_view text);
    void SetResult(std::string_view text, bool isSuccess);
    void SetTeam(int teamTID);
    void SetCard(const Shared<PlayerBase>& card);
    void SetReward(const ItemUnit& item, Prize prize);  // says so where there is none
    void NameReward(std::string_view text);             // when it is more than that item
    void SetNote(std::string_view text);                // in place of a prize

private:
    void OnClickItem();

    SeasonSeriesResultBoxUI::PageUI page{};
    Ref<UnitItemUI> unit_Item;
    Ref<UnitCardUI> unit_Card;
    Ref<UnitTeamUI> unit_Team;
    Ref<Text> text_SubTitle, text_Count, text_Result, text_Reward, text_Note;
    Ref<ColorSetter> cs_Reward, cs_Result, cs_Sign;
    Ref<SceneObject> go_Empty, go_Won;

    FIELDS(UIBase, page, unit_Item, unit_Card, unit_Team, text_SubTitle, text_Count, text_Result, text_Reward,
           text_Note, cs_Reward, cs_Result, cs_Sign, go_Empty, go_Won)
    METHODS(OnClickItem)
};
