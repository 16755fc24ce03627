/*
 * Finds the name and the icon that go with a player's condition.
 */
#include "cardviews/card/ConditionLook.h"

#include "cards/tables/PlayerCardConditionResourceTBL.h"
#include "cardviews/card/CardUtility.h"
#include "texts/CardDetail.h"
#include "ui/UIUtil.h"

std::string Card::Utility::GetConditionName(ConditionState state) {
    constexpr int textWorst = Texts::worst;  // the better ones stand before it
    // Counts backwards from the worst: state 0 is the worst itself, and state 2 lies two ids
    // before it.
    return AppString::GetString(textWorst - +state);
}

void Card::Utility::SetConditionIcon(const Ref<Image>& image, ConditionState state) {
    if (auto art = PlayerCardConditionResourceTBL::GetData(+state))
        UIUtil::SetImage(image, GetCardAtlas(), art->rescID);
}
