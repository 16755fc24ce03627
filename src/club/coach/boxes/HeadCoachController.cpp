/*
 * Carries the requests of the head coach screens to the service and turns the answers into boxes.
 * A draw goes from its price box to a request; a good answer opens the result box, where signing
 * or declining sends a second request. A renewal is settled by one request and its answer. Both
 * the present coach and the waiting candidate are read from the team options of the club manager,
 * which must exist before these functions run.
 */
#include "club/coach/boxes/HeadCoachController.h"

#include "cards/utility/TextUtility.h"
#include "club/coach/boxes/MyClubHeadCoachDetailBoxUI.h"
#include "club/coach/boxes/MyClubHeadCoachReContractBoxUI.h"
#include "club/coach/boxes/MyClubHeadCoachRecruitBoxUI.h"
#include "club/coach/boxes/MyClubHeadCoachResultBoxUI.h"
#include "club/equipment/screens/TeamManageOptionScene.h"
#include "club/scene/MyClubScene.h"
#include "club/scene/MyClubSceneProtocol.h"
#include "facts/club/MyClubManager.h"
#include "facts/club/equipment/TeamOption.h"
#include "foundation/app/DataCenter.h"
#include "protocol/DataGlobalProtocol.h"
#include "protocol/club/Staff.h"
#include "protocol/packets/StaffPackets.h"
#include "texts/Staff.h"
#include "ui/boxes/MessageBoxUI.h"

namespace MyClub::HeadCoachController {
namespace {
// With sign true the confirmed request takes the candidate, with false it turns him down.
void AskToDecide(int question, bool sign) {
    auto decide = [sign] {
        // Cost and candidate are read when the request is sent, not when the question opens.
        // Without a recent purchase the request carries 0 as its cost.
        auto cost = headCoach().recentlyPurchased;
        Net::GProtocol::OnSend_R_MYCLUB_HEADCOACH_RECRUIT_DECIDE(sign, cost ? cost->TID : 0, keptHeadCoach().TID());
    };
    MessageBoxUI::Ask(Manage::Utility::GetStringFormat(question, keptHeadCoach().coachNameIncludedGrade()), decide);
}

void SendRecruit(int costTID, int ticketUID) { Net::GProtocol::OnSend_R_MYCLUB_HEADCOACH_RECRUIT(costTID, ticketUID); }
void SendRenewal(int costTID, int ticketUID) { Net::GProtocol::OnSend_R_MYCLUB_HEADCOACH_RENEWAL(costTID, ticketUID); }
}  // namespace

const TeamHeadCoach& headCoach() { return DataCenter::Inst::myClubMgr->teamOption->headCoach; }
const TeamHeadCoach& keptHeadCoach() { return DataCenter::Inst::myClubMgr->teamOption->keptHeadCoach; }

int64_t TicketCount(ItemEffectType ticket) {
    auto item = ItemManager::Inst().GetItemByEffectType(ticket);
    return item ? item->itemCount() : 0;
}

int TicketUID(ItemEffectType ticket) {
    auto item = ItemManager::Inst().GetItemByEffectType(ticket);
    return item ? item->itemUID : 0;
}

// Change and Recruit have their own step counts, so the price follows the count that fits the
// contract at this moment. Passing anyGrade leaves the class of the coach open.
Row<MyClubHeadCoachCostData> NextDraw() {
    const auto draw = headCoach().isUnderContract() ? RecruitType::Change : RecruitType::Recruit;
    return MyClubHeadCoachCostTBL::GetNextStepData(draw, headCoach().GetRecruitStep(draw),
                                                   MyClubHeadCoachCostTBL::anyGrade);
}

void OnRecruit() { MyClubHeadCoachRecruitBoxUI::Open(SendRecruit, false); }
// Sends through the same function as the plain draw; the flag merely lets the box offer a price
// that holds the candidate's class.
void OnRecruitIncludeHoldGrade() { MyClubHeadCoachRecruitBoxUI::Open(SendRecruit, true); }
void OnReContract() { MyClubHeadCoachReContractBoxUI::Open(SendRenewal); }
void OnDetailBox() { MyClubHeadCoachDetailBoxUI::Open(headCoach()); }
void OnContract() { AskToDecide(Texts::askToSignCoach, true); }
void OnGiveup() { AskToDecide(Texts::askToLetCoachGo, false); }
}  // namespace MyClub::HeadCoachController

// On failure, or away from the options screen, both boxes stay as they are. Otherwise the price
// box makes way for the result. The failure message doesn't depend on the screen.
static Net::Result PresentCandidate(const Net::Result& result) {
    if (MyClubScene::Current<TeamManageOptionScene>() && result.isOK()) {
        MyClubHeadCoachRecruitBoxUI::ClosePopup();
        MyClubHeadCoachResultBoxUI::Open();
    }
    return MyClubSceneProtocol::OrTellFailure(result);
}

RECEIVE(A_MYCLUB_HEADCOACH_RECRUIT) {
    return PresentCandidate(Net::GProtocol::OnRecv_A_MYCLUB_HEADCOACH_RECRUIT(packet));
}
RECEIVE(E_MYCLUB_HEADCOACH_RECRUIT) {
    return PresentCandidate(Net::GProtocol::OnRecv_E_MYCLUB_HEADCOACH_RECRUIT(packet));
}

RECEIVE(A_MYCLUB_HEADCOACH_RECRUIT_DECIDE) {
    // Filled by the receiver. A declined candidate leaves it false, and then no signing effect
    // plays.
    bool isSigned = false;
    auto result = Net::GProtocol::OnRecv_A_MYCLUB_HEADCOACH_RECRUIT_DECIDE(packet, isSigned);
    // The box has no other way out. A candidate who still waits comes again with the page.
    MyClubHeadCoachResultBoxUI::ClosePopup();
    if (auto options = MyClubScene::Current<TeamManageOptionScene>(); options && isSigned)
        options->PlayEffectContractHeadCoach();
    return MyClubSceneProtocol::OrTellFailure(result);
}

// Belongs to the renewal in spite of its name: it is read by the renewal receiver and closes the
// box for a longer contract. After a failure that box stays open, so another choice can be made.
RECEIVE(A_MYCLUB_HEADCOACH_RERECRUIT) {
    auto result = Net::GProtocol::OnRecv_A_MYCLUB_HEADCOACH_RENEWAL(packet);
    if (result.isOK()) {
        MyClubHeadCoachReContractBoxUI::Close();
        MessageBoxUI::Open(MsgType::Ok, Texts::coachStays);
    }
    return MyClubSceneProtocol::OrTellFailure(result);
}
