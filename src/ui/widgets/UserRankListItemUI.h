/*
 * Holds what one row of a ranking shows and takes. A caller fills a SetInfo, hands it to Apply
 * with the row's number, and can set onClickLineup, which carries an int.
 */
#pragma once
#include "runtime/object/Action.h"
#include "ui/style/ColorUnit.h"
#include "ui/widgets/UnitItemUI.h"

class Image;
class UILabel;
class UISprite;

// A player in a ranking: the first three wear medals.
class UserRankListItemUI : public UIBase {
public:
    // With its defaults a SetInfo leaves both colours alone and has no reward, so a caller need
    // set just what differs.
    struct SetInfo {
        int gameIndex = 0;  // the account
        int emblemTID = 0;
        std::string name;
        ColorUnit::State nameColorState = ColorUnit::State::Normal;  // Normal leaves the colour as it is
        std::string value;
        ColorUnit::State valueColorState = ColorUnit::State::Normal;
        int rank = 0;
        ItemUnitEx reward;  // none without an item
        UnitItemUI::NameType rewardNameType = UnitItemUI::NameType::NAMELINEXCOUNT;
    };

    // The row number and info.rank are separate values: the one is the place in the list, the
    // other the standing.
    void Apply(int row, const SetInfo& info);

    Action<int> onClickLineup;

private:
    void SetColor(int row);
    void SetRank(int rank);
    void SetReward(const ItemUnitEx& reward, UnitItemUI::NameType nameType);
    void OnClickLineup();

    Ref<UISprite> sprite_Bg;
    std::vector<Ref<UISprite>> sprite_Lines;
    Ref<UILabel> label_Name, label_Value;
    Ref<Text> label_Rank;
    Ref<Image> spriet_Emblem, sprite_Rank;
    Ref<UnitItemUI> uiReward;
    // Not among the FIELDS, unlike the widget references above.
    int gameIndex = 0;

    FIELDS(UIBase, sprite_Bg, sprite_Lines, label_Name, label_Value, label_Rank, spriet_Emblem, sprite_Rank, uiReward)
    METHODS(OnClickLineup)
};
