/*
 * Shows one price row as a choice and tells the surrounding box whether it is chosen and what pays
 * for it. Apply comes first, because the ticket queries and isAffordable read the stored row
 * without checking it; isChosen does check.
 */
#include "club/coach/boxes/HeadCoachPriceUI.h"

#include "cards/utility/TextUtility.h"
#include "club/coach/boxes/HeadCoachController.h"
#include "club/staff/screens/StaffUtility.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Image.h"
#include "runtime/ui/Selectable.h"
#include "runtime/ui/Text.h"
#include "texts/Staff.h"
#include "ui/UIUtil.h"
#include "ui/pictures/CardImages.h"
#include "ui/pictures/IconUtility.h"

COMPONENT(HeadCoachPriceUI)

void HeadCoachPriceUI::Apply(Row<MyClubHeadCoachCostData> row) {
    cost = row;
    SetActive(bool(cost));
    if (!cost) return;
    // With a price of 3 tickets, 2 owned tickets block the choice and 3 allow it. Money is never
    // blocked here.
    UIUtil::SetButtonEnabled(toggle, isAffordable());
    UIUtil::SetActive(block_No_Item, !isAffordable());
    UIUtil::SetActive(image_Cost_Icon, cost->costValue > 0);
    // Tested before the kind of payment, so a ticket price of 0 also reads as free and has no
    // icon.
    if (cost->costValue < 1) {
        UIUtil::SetText(text_Cost_Price, Texts::coachIsFree);
    } else if (cost->isTicket()) {
        UIUtil::SetImage(image_Cost_Icon, Manage::Utility::GetItemIcon(ItemTBL::GetItemTID(ticket())));
        UIUtil::SetText(text_Cost_Price, Texts::ticketsForCoach, cost->costValue);
    } else {
        Manage::Utility::SetMoneyIcon(image_Cost_Icon, cost->costType);
        UIUtil::SetText(text_Cost_Price, Manage::Utility::GetMoneyText(MyClub::Utility::GetSalary(cost->costValue)));
    }
}

// A hidden option may still have its toggle on, so one without a row doesn't count.
bool HeadCoachPriceUI::isChosen() const { return cost && toggle->isOn(); }

ItemEffectType HeadCoachPriceUI::ticket() const {
    return cost->recrruitType == MyClub::RecruitType::RecruitTicket ? ItemEffectType::RecruitTicket
                                                                    : ItemEffectType::RecontractTicket;
}

int HeadCoachPriceUI::ticketUID() const {
    return cost->isTicket() ? MyClub::HeadCoachController::TicketUID(ticket()) : 0;
}

bool HeadCoachPriceUI::isAffordable() const {
    return !cost->isTicket() || MyClub::HeadCoachController::TicketCount(ticket()) >= cost->costValue;
}
