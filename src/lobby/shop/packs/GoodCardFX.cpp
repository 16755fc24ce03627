#include "lobby/shop/packs/GoodCardFX.h"

#include "cards/PlayerBase.h"
#include "cards/tables/TeamResourceTBL.h"
#include "cards/utility/PlayerUtility.h"
#include "cards/utility/TeamUtility.h"
#include "cards/utility/TextUtility.h"
#include "cardviews/card/CardUtility.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Image.h"
#include "runtime/ui/Text.h"
#include "texts/Packs.h"
#include "ui/UIUtil.h"
#include "ui/pictures/TeamArt.h"

COMPONENT(GoodCardFX)

void GoodCardFX::Refresh() {
    constexpr size_t playerState = 1;
    NormalCardFX::Refresh();
    if (curState == playerState) ApplyPlayerInfo(*newCards.front());
}

void GoodCardFX::ApplyPlayerInfo(const PlayerBase& card) {
    using namespace Manage::Utility;
    if (auto art = TeamResourceTBL::GetData(GetTeamTIDFromTeamGroupTID(card.teamGroupTID())))
        UIUtil::SetImage(image_Emblem, GetSpriteTeamMark430(art->emblem_430));
    UIUtil::SetActive(go_PitcherGroup, card.isPitcher());
    UIUtil::SetActive(go_BatterGroup, !card.isPitcher());
    UIUtil::SetText(text_PlayerInfo, "{0} - {1} - {2}",
                    GetString(card.isPitcher() ? Texts::wordPitcher : Texts::wordBatter),
                    GetPositionName(card.mainPosition()), Card::Utility::GetHandName(card));
}
