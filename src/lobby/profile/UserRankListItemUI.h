/*
 * A ranking row that gets its data in one piece and reports clicks by account, leaving it to the
 * listener what to open.
 */
#pragma once
#include "runtime/object/Action.h"
#include "ui/widgets/UnitItemUI.h"

class Image;
class Text;
class UISprite;

// A player in a ranking: the first three wear medals.
class UserRankListItemUI : public UIBase {
public:
    struct SetInfo {
        int gameIndex = 0;  // the account
        int emblemTID = 0;
        // The value comes as finished text, so the caller does the formatting.
        std::string name, value;
        int rank = 0;
        ItemUnitEx reward;  // none without an item
    };

    void Apply(int row, const SetInfo& info);

    // May stay empty; clicks then do nothing.
    Action<int> onClickLineup;

private:
    void SetRank(int rank);
    void SetReward(const ItemUnitEx& reward);
    void OnClickLineup();

    Ref<UISprite> sprite_Bg;
    Ref<Text> label_Name, label_Value, label_Rank;
    Ref<Image> spriet_Emblem, sprite_Rank;
    Ref<UnitItemUI> uiReward;
    // Kept from the last Apply for the click handler.
    int gameIndex = 0;

    FIELDS(UIBase, sprite_Bg, label_Name, label_Value, label_Rank, spriet_Emblem, sprite_Rank, uiReward)
    METHODS(OnClickLineup)
};
