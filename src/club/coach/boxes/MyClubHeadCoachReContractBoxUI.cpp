/*
 * Offers contract lengths for the present coach, paid with money or tickets, and hands the chosen
 * price to the callback. Open stores the callback, sets up the payments and then fills the terms,
 * which depend on the selected payment. A valid head coach is needed, since his grade selects the
 * prices.
 */
#include "club/coach/boxes/MyClubHeadCoachReContractBoxUI.h"

#include "cards/utility/TextUtility.h"
#include "club/coach/boxes/HeadCoachController.h"
#include "club/coach/boxes/HeadCoachPriceUI.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Selectable.h"
#include "runtime/ui/Text.h"
#include "texts/Staff.h"
#include "ui/MainUI.h"
#include "ui/UIUtil.h"
#include "ui/controls/DropdownEx.h"

COMPONENT(MyClubHeadCoachReContractBoxUI)
POPUP(MyClubHeadCoachReContractBoxUI, 117, Popup::Page, 920, UIResc(10063))

namespace {
// Positions in the dropdown; they must match the order in which SetPayments lists its options.
constexpr int payWithMoney = 0, payWithTickets = 1;
}  // namespace

void MyClubHeadCoachReContractBoxUI::Open(Action<int, int> onAction) {
    auto box = MainUI::Open<MyClubHeadCoachReContractBoxUI>(UI::MyClubHeadCoachReContractBoxUI);
    box->onAction = std::move(onAction);
    UIUtil::SetText(box->text_Desc, Texts::howLongShouldHeStay,
                    MyClub::HeadCoachController::headCoach().coachNameIncludedGrade());
    box->SetPayments();
    box->Refresh();
}

void MyClubHeadCoachReContractBoxUI::Close() { MainUI::InactiveUI(UI::MyClubHeadCoachReContractBoxUI); }

void MyClubHeadCoachReContractBoxUI::SetPayments() {
    auto tickets = MyClub::HeadCoachController::TicketCount(ItemEffectType::RecontractTicket);
    auto ticketName = ItemTBL::GetData(ItemEffectType::RecontractTicket)->itemName();
    dropdown_Select_Cost->SetOptions(
        std::vector{Manage::Utility::GetString(Texts::payWithGold),
                    Manage::Utility::GetStringFormat(Texts::ticketAndCount, ticketName, tickets)});
    // Without tickets the second entry is locked, so the box begins with money, which is open in
    // any case.
    dropdown_Select_Cost->lockIndices = tickets < 1 ? std::vector{payWithTickets} : std::vector<int>();
    dropdown_Select_Cost->SetValue(payWithMoney);
}

// The longest term that is offered is chosen at first.
void MyClubHeadCoachReContractBoxUI::Refresh() {
    auto& coach = MyClub::HeadCoachController::headCoach();
    auto type = dropdown_Select_Cost->Value() == payWithTickets ? MyClub::RecruitType::ContractTicket
                                                                : MyClub::RecruitType::Contract;
    auto terms = MyClubHeadCoachCostTBL::GetNextStepDatas(type, coach.GetRecruitStep(type), coach.coachInfo->grade);
    // Makes one entry for each option on screen. With 3 options, 2 rows leave an empty third that
    // Apply hides, while a fourth row would be cut off.
    terms.resize(ui_ReContracts.size());
    for (size_t i = 0; i < terms.size(); ++i) {
        auto& option = *ui_ReContracts[i];
        option.Apply(terms[i]);
        if (!terms[i]) continue;
        // The term is in seconds and whole days are shown: 2592000 gives 30, and 129600, a day and
        // a half, gives 1.
        UIUtil::SetText(option.text_Title, Texts::soManyDays,
                        int(TimeSpan::Of(0, 0, terms[i]->expireTime).totalDays()));
        // The first term is the fallback even when it can't be paid; later ones take over if
        // affordable. With 5 tickets and prices of 3, 5 and 10, the second is the last switched
        // on.
        if (i == 0 || option.isAffordable()) option.toggle->SetOn(true);
    }
}

void MyClubHeadCoachReContractBoxUI::OnClickReContract() {
    // Sends the first chosen option. If none is chosen, nothing is sent and the box stays open.
    for (auto& option : ui_ReContracts)
        if (option->isChosen()) return onAction(option->cost->TID, option->ticketUID());
}
