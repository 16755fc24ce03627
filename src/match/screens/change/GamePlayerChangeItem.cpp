#include "match/screens/change/GamePlayerChangeItem.h"

#include "match/screens/MatchUp.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Text.h"
#include "ui/UIUtil.h"
#include "ui/widgets/cards/UnitPlayerUI.h"

COMPONENT(GamePlayerChangeItem)

void GamePlayerChangeItem::Apply(const Match::PlayerChangeData& data, std::string_view place) {
    constexpr int batsInOrder = 813310, stamina = 813311;
    changeData = data;
    unit_Player->Apply(data.player->playerBase);
    UIUtil::SetText(txt_Place, place);
    if (data.lineupData.IsPitcherPosition())
        UIUtil::SetText(txt_Detail, stamina, int(std::lround(100 * MatchUp::Stamina(*data.player).health)));
    else if (!data.lineupData.IsSubPosition())
        UIUtil::SetText(txt_Detail, batsInOrder, data.lineupData.batter_idx + 1);
    else
        UIUtil::SetText(txt_Detail, Manage::Utility::GetPositionName(data.cardTID()));
}

void GamePlayerChangeItem::ApplySelectState(const Match::ChangeCache& cache, bool dimsOthers) {
    const bool isSrc = changeData.player == cache.srcData.player, isDst = changeData.player == cache.dstData.player;
    UIUtil::SetActive(go_SrcSelect, isSrc);
    UIUtil::SetActive(go_DstSelect, isDst);
    UIUtil::SetActive(go_Block, dimsOthers && !isSrc && !isDst);
}
