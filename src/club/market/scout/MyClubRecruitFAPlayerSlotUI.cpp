#include "club/market/scout/MyClubRecruitFAPlayerSlotUI.h"

#include "cardviews/card/PlayerCard.h"
#include "cardviews/detail/PlayerDetailBoxUI.h"
#include "facts/market/scout/RecruitFAData.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Text.h"
#include "texts/Recruit.h"
#include "ui/UIUtil.h"
#include "ui/style/UISprite.h"
#include "ui/widgets/UnitButton.h"

COMPONENT(MyClubRecruitFAPlayerSlotUI)

void MyClubRecruitFAPlayerSlotUI::Init() {
    uiRecruit->Init();
    uiSlotOpen->Init();
    uiCard->SetClickCard([](auto card) { PlayerDetailBoxUI::Open({.isUseTab = false, .pBase = card}); });
}

void MyClubRecruitFAPlayerSlotUI::Apply(const MyClub::RecruitFASlot& slot, bool isNext, bool hasScouter) {
    using enum ColorUnit::State;
    const bool isOffered = slot.isOpen && slot.isValidPlayer();
    image_Bg->SetColorOption(slot.isAbleRecruit() ? Custom0 : Custom1);
    image_Light->SetColorOption(hasScouter && slot.isAbleRecruit() ? Custom1 : Custom0);
    uiCard->SetPlayer(isOffered ? slot.slotPlayer : nullptr);
    uiCard->SetDimmed(slot.isBuyToday);
    UIUtil::SetActive(goLockGroup, !isOffered);
    UIUtil::SetActive(goTime, isOffered);
    UIUtil::SetActive(goOpenGroup, isOffered && !slot.isBuyToday);
    UIUtil::SetActive(goCompleteGroup, isOffered && slot.isBuyToday);
    uiRecruit->Apply(AppString::GetString(Texts::signHim), slot.recruitMoneyType, slot.recruitMoney,
                     Bind(this, [this] { onRecruit(); }), UIEffectSound::Ok);
    uiSlotOpen->Apply(AppString::GetString(Texts::openScoutPlace), slot.openMoneyType(), slot.openMoney(),
                      Bind(this, [this] { onOpen(); }), UIEffectSound::Ok);
    uiSlotOpen->SetEnable(isNext);
}

void MyClubRecruitFAPlayerSlotUI::ShowTime(std::string_view left) { UIUtil::SetText(text_RemainTime, left); }
