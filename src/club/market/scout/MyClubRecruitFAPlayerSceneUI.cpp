#include "club/market/scout/MyClubRecruitFAPlayerSceneUI.h"

#include "club/market/scout/MyClubRecruitFAPlayerSlotUI.h"
#include "facts/club/MyClubManager.h"
#include "facts/club/staff/TeamStaff.h"
#include "facts/lobby/AdvertisingManager.h"
#include "facts/lobby/AdvertisingTables.h"
#include "foundation/app/DataCenter.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Text.h"
#include "texts/Recruit.h"
#include "ui/UIUtil.h"

COMPONENT(MyClubRecruitFAPlayerSceneUI)

using Advertising::AdvertisingType;
using MyClub::RecruitFASlot;

namespace {
MyClub::RecruitFAData& AgentsFound() { return DataCenter::Inst::myClubMgr->faData; }
const MyClub::TeamStaffInfo& Scouter() { return DataCenter::Inst::myClubMgr->teamStaff->scouter; }
}  // namespace

void MyClubRecruitFAPlayerSceneUI::Init() {
    for (size_t i = 0; i < uiSlots.size(); ++i) {
        uiSlots[i]->Init();
        uiSlots[i]->onRecruit = Bind(this, [this, i] { onRecruit(AgentsFound().slots()[i]); });
        uiSlots[i]->onOpen = Bind(this, [this, i] { onOpen(AgentsFound().slots()[i]); });
    }
}

void MyClubRecruitFAPlayerSceneUI::Refresh() {
    SetStaff();
    SetSlots();
    SetAd();
}

void MyClubRecruitFAPlayerSceneUI::SetSlots() {
    auto& slots = AgentsFound().slots();
    const size_t next = size_t(std::ranges::find(slots, false, &RecruitFASlot::isOpen) - slots.begin());
    for (size_t i = 0; i < uiSlots.size(); ++i) {
        uiSlots[i]->SetActive(i < slots.size());
        if (i < slots.size()) uiSlots[i]->Apply(slots[i], i == next, Scouter().isValid());
    }
    offer.Watch(AgentsFound().expireTimer);
    ShowTimeOfOffer();
}

void MyClubRecruitFAPlayerSceneUI::ShowTimeOfOffer() {
    auto left = offer.text();
    for (auto& slot : uiSlots) slot->ShowTime(left);
}

// Who isn't under contract any more goes when he is seen.
void MyClubRecruitFAPlayerSceneUI::SetStaff() {
    if (Scouter().isValid() && Scouter().remainTimer.isExpire()) DataCenter::Inst::myClubMgr->ClearScouter();
    auto& scouter = Scouter();
    contract.Watch(scouter.remainTimer);
    if (scouter.isValid())
        UIUtil::SetText(text_Staff, Texts::scoutAtWork, MyClub::Utility::GetStaffGradeName(scouter.grade()),
                        scouter.rate() * 100, contract.text());
    else
        UIUtil::SetText(text_Staff, Texts::noScout);
}

void MyClubRecruitFAPlayerSceneUI::SetAd() {
    auto* video = DataCenter::Inst::advertisingMgr->Find(AdvertisingType::Scout);
    auto place = AdvertisingContentsTBL::GetData(+AdvertisingType::Scout);
    const bool isOffered = video && place && place->onOff;
    UIUtil::SetActive(button_Ad, isOffered);
    if (!isOffered) return;
    const bool isReady = video->adState() == Advertising::AdvertisingState::Default;
    UIUtil::SetButtonEnabled(button_Ad, isReady);
    auto& timer = video->flowTimer;
    if (isReady)
        UIUtil::SetText(text_Ad, Texts::newNamesNow);
    else
        UIUtil::SetText(text_Ad, Texts::newNamesInHours, timer.hours(), timer.minutes(), timer.seconds());
}

void MyClubRecruitFAPlayerSceneUI::OnFrame() {
    auto ofOffer = offer.Update();
    if (ofOffer == Countdown::Tick::Changed) ShowTimeOfOffer();
    if (ofOffer == Countdown::Tick::Over) onExpirePlayer();
    if (contract.Update() != Countdown::Tick::None) Refresh();
    SetAd();
}
