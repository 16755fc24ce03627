/*
 * Fills one row of a substitution list and marks it by comparing its player with the two chosen in
 * the cache. The fill must come first, since the marking and the click both use the data it
 * stores.
 */
#include "match/screens/change/GamePlayerChangeItem.h"

#include "match/screens/MatchUp.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Text.h"
#include "texts/MatchMenu.h"
#include "ui/UIUtil.h"
#include "ui/widgets/cards/UnitPlayerUI.h"

COMPONENT(GamePlayerChangeItem)

void GamePlayerChangeItem::Apply(const Match::PlayerChangeData& data, std::string_view place) {
    changeData = data;
    unit_Player->Apply(data.player->playerBase);
    UIUtil::SetText(txt_Place, place);
    if (data.lineupData.IsPitcherPosition())
        UIUtil::SetText(txt_Detail, Texts::staminaInPercent,
                        int(std::lround(100 * MatchUp::Stamina(*data.player).health)));
    else if (!data.lineupData.IsSubPosition())
        UIUtil::SetText(txt_Detail, Texts::batsInOrder, data.lineupData.batter_idx + 1);
    else
        UIUtil::SetText(txt_Detail, Manage::Utility::GetPositionName(data.cardTID()));
}

void GamePlayerChangeItem::ApplySelectState(const Match::ChangeCache& cache, bool dimsOthers) {
    const bool isSrc = changeData.player == cache.srcData.player, isDst = changeData.player == cache.dstData.player;
    UIUtil::SetActive(go_SrcSelect, isSrc);
    UIUtil::SetActive(go_DstSelect, isDst);
    // The two chosen rows are never dimmed.
    UIUtil::SetActive(go_Block, dimsOthers && !isSrc && !isDst);
}
