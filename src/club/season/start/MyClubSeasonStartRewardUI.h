#pragma once
#include "runtime/base/Enum.h"
#include "ui/UIBase.h"

class Text;
class UnitItemUI;

// What a level pays for a game that is won, or for its title.
class MyClubSeasonStartRewardUI : public UIBase {
public:
    NESTED_ENUM(Series, PennantRace, PostSeason)

    void Apply(int level, Series series);  // hidden when there is nothing to show

private:
    bool ApplyGameReward(int level);
    bool ApplyChampion(int level);
    void ShowItem(int itemTID, std::string_view text);
    void ShowNothing(int stringID);

    Ref<Text> text_Title, text_Reward;
    Ref<UnitItemUI> unit_ItemUI;
    Ref<SceneObject> go_Nothing;

    FIELDS(UIBase, text_Title, text_Reward, unit_ItemUI, go_Nothing)
};
