/*
 * Draws one main rating as stacked rings and its two detail ratings as bars. Base values come from
 * the card's base status and totals from GetStat, and all are scaled by the same global limit, so
 * their lengths can be compared. With a limit of 100, a base of 80 and a total of 120 the base
 * ring gets 0.8, the added ring 1.2 and the over ring 0.2.
 */
#include "cardviews/detail/PlayerDetailStat_StatUnitUI.h"

#include "cards/PlayerBase.h"
#include "cards/utility/PlayerUtility.h"
#include "cards/utility/StatUtility.h"
#include "engine/core/GameGlobal.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Image.h"
#include "runtime/ui/Text.h"
#include "texts/CardDetail.h"
#include "ui/UIUtil.h"

RECORD(PlayerDetailStat_StatUnitUI::DetailUI)
COMPONENT(PlayerDetailStat_StatUnitUI)

namespace {
// A negative rating counts as 0, and a limit below 1 as 1, so the division never meets zero.
float PartOfLimit(int rating) { return float(std::max(rating, 0)) / float(std::max(GameGlobal::maxStatusLimit(), 1)); }

int ColorOfRole(PlayerStat stat) {
    constexpr int batting = 30, pitching = 29, fielding = 2;  // colours of the skin
    // Relies on the order of PlayerStat: batting up to R_Sense, pitching from P_Control on,
    // fielding between them.
    return stat <= PlayerStat::R_Sense ? batting : stat >= PlayerStat::P_Control ? pitching : fielding;
}

int ClubBonus(PlayerBase& card, PlayerDetailStat stat) {
    int bonus = 0;
    // Adds up the sources from 0 up to and including Enhance; one for which the card has no status
    // adds nothing.
    for (int source = 0; source <= +MyClub::PlayerStatus::Enhance; ++source)
        if (auto* added = card.MyClubStatus(MyClub::PlayerStatus(source))) bonus += added->Get(stat);
    return bonus;
}
}  // namespace

void PlayerDetailStat_StatUnitUI::Apply(PlayerBase& card, PlayerStat stat) {
    constexpr int plain = 1, overLimit = 22;  // colours of the skin
    int base = card.baseStatus()->Get(stat), total = card.GetStat(stat), limit = GameGlobal::maxStatusLimit();
    ring_Base->SetFillAmount(PartOfLimit(base));
    ring_Add->SetFillAmount(PartOfLimit(total));
    // Below the limit the difference is negative, and PartOfLimit turns it into an empty ring.
    ring_Over->SetFillAmount(PartOfLimit(total - limit));  // a second time around
    UIUtil::SetColor(ring_Base, ColorOfRole(stat));
    UIUtil::SetText(text_Name, Manage::Utility::GetStatName(stat));
    UIUtil::SetText(text_Value, ToText(total));
    UIUtil::SetColor(text_Value, total > limit ? overLimit : plain);
    for (int part = 0; auto& detail : uiDetails) detail.Apply(card, Manage::Utility::GetDetailStatByStat(stat, part++));
}

void PlayerDetailStat_StatUnitUI::DetailUI::Apply(PlayerBase& card, PlayerDetailStat stat) const {
    int base = card.baseStatus()->Get(stat), bonus = ClubBonus(card, stat);
    UIUtil::SetSlider(slider_Base, PartOfLimit(base));
    UIUtil::SetSlider(slider_Add, PartOfLimit(card.GetStat(stat)));
    UIUtil::SetText(text_Name, Manage::Utility::GetStatName(stat));
    // A bonus that sums to zero or less is left out of the text, and the base stands alone. The
    // bar above still follows the total.
    if (bonus < 1)
        UIUtil::SetText(text_Value, ToText(base));
    else
        UIUtil::SetText(text_Value, Texts::ratingWithBonus, base, bonus);
}
