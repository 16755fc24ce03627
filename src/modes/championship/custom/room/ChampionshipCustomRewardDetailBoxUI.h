#pragma once
#include <array>
#include <cstdint>

#include "ui/UIBase.h"

class Text;

// How a room's pot is shared by its best two.
class ChampionshipCustomRewardDetailBoxUI : public UIBase {
public:
    static void OpenForRoom();  // that the player is in; of an empty pot he is told
    static void Open(int64_t totalGold, int winnerRate, int semiRate);  // percent

    void OnBackKey() override { OnClickClose(); }

private:
    void Apply(int64_t totalGold, const std::array<int, 2>& rates);
    void OnClickClose() { SetActive(false); }

    Ref<Text> text_TotalRewardCount, text_Shares;
    std::array<Ref<Text>, 2> text_UnitRewardCount, text_UnitPercent;

    FIELDS(UIBase, text_TotalRewardCount, text_Shares, text_UnitRewardCount, text_UnitPercent)
    METHODS(OnClickClose)
};
