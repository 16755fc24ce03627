/*
 * Compares the player going out with the one coming in. A refresh turns both sides of the cache
 * into card data, picks one of three stat groups by the situation, fills its short and detailed
 * rows and keeps the two players for the press handlers. Those handlers open a tooltip that closes
 * again on release.
 */
#include "match/screens/change/GamePlayerChangeCompareUI.h"

#include "cards/utility/PlayerUtility.h"
#include "cardviews/card/UnitCardUI.h"
#include "match/rules/change/ChangeManager.h"
#include "match/screens/board/PlayerTendencyToolTipUI.h"
#include "presentation/sound/AppSound.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Text.h"
#include "texts/MatchMenu.h"
#include "ui/style/UISprite.h"
#include "ui/widgets/cards/UnitStatCompareUI.h"
#include "ui/widgets/cards/UnitStatHigherUI.h"

COMPONENT(GamePlayerChangeCompareUI)

namespace {
// An invalid side yields an empty value, whose missing player the callers test for.
UnitStatCompareUI::Change SideOf(const Match::PlayerChangeData& data) {
    if (!data.isValid()) return {};
    return {data.player->playerBase, data.position()};
}
}  // namespace

void GamePlayerChangeCompareUI::Refresh(const Match::ChangeCache& cache) {
    const auto src = SideOf(cache.srcData), dst = SideOf(cache.dstData);
    for (auto [card, player] : {std::pair(ui_SrcCard, src.player), std::pair(ui_DstCard, dst.player)}) {
        card->SetActive(bool(player));
        if (player) card->Apply(player);
        card->SetRaycastTarget(false);
    }
    srcPlayer = cache.srcData.player;
    dstPlayer = cache.dstData.player;
    // Offence is tested first, so a pitcher going out matters only while defending.
    kind = cache.isOffense() ? Batter : cache.isPitcherOut() ? Pitcher : Fielder;
    for (size_t i = 0; i < go_StatGroups.size(); ++i) {
        UIUtil::SetActive(go_StatGroups[i], i == kind);
        // Details start closed after each refresh. Both group lists share this index, so they need
        // equal lengths.
        UIUtil::SetActive(go_DetailStatGroups[i], false);
    }
    for (auto& group : {go_StatGroups[kind], go_DetailStatGroups[kind]}) {
        for (auto& row : group->GetAllBelow<UnitStatCompareUI>()) {
            // The higher-only row takes no length argument, so it is singled out before the
            // general call.
            if (auto higher = dynamic_cast<UnitStatHigherUI*>(&*row))
                higher->Apply(src, dst);
            else
                row->Apply(src, dst, UnitEnum::Length::Full);
        }
    }
    if (kind == Fielder) ApplyPositionStatName(cache);
    UIUtil::SetActive(go_Detail, src.player || dst.player);
    sprite_Light->SetColorOption(cache.isChangeable() ? ColorUnit::State::Custom1 : ColorUnit::State::Custom0);
}

// Each is rated where he would play afterwards.
void GamePlayerChangeCompareUI::ApplyPositionStatName(const Match::ChangeCache& cache) const {
    const auto src = SideOf(cache.srcData), dst = SideOf(cache.dstData);
    if (!src.player && !dst.player) return UIUtil::SetText(text_DefencePositionStatName, Texts::positionOfNobody);
    auto place = [](const UnitStatCompareUI::Change& he, const UnitStatCompareUI::Change& other) {
        // Each side takes the other's position, and his own only if the other has none. With a
        // shortstop going out for a second baseman, the first is labelled with second base and the
        // second with shortstop.
        const PlayerPosition position = other.position != PlayerPosition::Max ? other.position : he.position;
        return he.player && position != PlayerPosition::Max ? Manage::Utility::GetPositionNameENG(position) : "--";
    };
    UIUtil::SetText(text_DefencePositionStatName, Texts::positionsOfPlayer, place(src, dst), place(dst, src));
}

void GamePlayerChangeCompareUI::ShowTendency(const Match::Player* player) {
    // An empty side has no player, so pressing it does nothing.
    if (!player) return;
    AppSound::PlayUISound(UIEffectSound::Select);
    tendencyTooltip->Apply(*player);
    tendencyTooltip->SetActive(true);
}

void GamePlayerChangeCompareUI::OnReleasedPlayer() {
    // A release may follow a press that opened nothing; then no sound is played.
    if (!tendencyTooltip || !tendencyTooltip->isActive()) return;
    AppSound::PlayUISound(UIEffectSound::UnSelect);
    tendencyTooltip->SetActive(false);
}
