#include "club/growth/skills/PlayerDetailMentoringUI.h"

#include "account/UserInfo.h"
#include "cards/growth/MyClubPlayerSkillListTBL.h"
#include "cards/utility/TextUtility.h"
#include "cardviews/skills/SkillUI.h"
#include "club/growth/skills/PlayerDetailSkillSelectUI.h"
#include "club/growth/training/PointSumUI.h"
#include "facts/club/PromoteUtility.h"
#include "presentation/sound/AppSound.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Text.h"
#include "texts/Growth.h"
#include "ui/UIUtil.h"
#include "ui/boxes/MessageBoxUI.h"

COMPONENT(PlayerDetailMentoringUI)

Event<const PlayerDetailMentoringUI::LevelUp&>& PlayerDetailMentoringUI::LevelUps() {
    static Event<const LevelUp&> levelUps;
    return levelUps;
}

void PlayerDetailMentoringUI::ShowLevelUp(int cardUID, int slotIdx) { LevelUps()({cardUID, slotIdx}); }

void PlayerDetailMentoringUI::Init() {
    for (auto& slot : uiSlots) slot->onClickLevelUp = Bind(this, &PlayerDetailMentoringUI::OnClickLevelUpSlot);
    Follow(this, &PlayerDetailMentoringUI::RefreshSP, UserInfo::moneyChanged);
    LevelUps().Add(Bind(this, [this](const LevelUp& risen) {
        if (!object().isShown() || !pBase || pBase->cardUID != risen.cardUID) return;
        OnActiveLevelUp(risen.slotIdx, false);
        OnActiveLevelUp(risen.slotIdx, true);
    }));
}

void PlayerDetailMentoringUI::Apply(const Shared<PlayerBase>& card, bool isMine) {
    pBase = card;
    const bool hasSkills = card && card->myClubInfo && card->myClubInfo->attribute.isAttribute();
    UIUtil::SetActive(go_NoCard, !card);
    UIUtil::SetActive(go_Disactive, card && !hasSkills);
    UIUtil::SetActive(go_Slots, hasSkills);
    if (hasSkills)
        for (auto& attribute : card->myClubInfo->attribute.lst)
            uiSlots.at(size_t(attribute.slotIdx))->Apply(card->cardKindTID(), isMine, attribute);
    uiSP->SetActive(isMine);
    UIUtil::SetActive(go_Other, !isMine);
    UIUtil::SetText(text_Desc, isMine ? Texts::howToRaiseSkills : Texts::whatSkillsDo);
    Pick(none);
}

int PlayerDetailMentoringUI::PriceOf(int slot) const {
    if (slot == none) return 0;
    return MyClub::Utility::GetSkillLevelUpNeedPoint(pBase->cardKindTID(), pBase->myClubInfo->attribute[slot]);
}

void PlayerDetailMentoringUI::Pick(int slot) {
    slotIdx = slot;
    for (int at = 0; auto& ui : uiSlots) ui->SetPicked(at++ == slotIdx);
    const int price = PriceOf(slotIdx);
    uiSP->Apply(UserInfo::Inst().myClubSP(), price);
    UIUtil::SetButtonEnabled(button_LevelUp, price > 0 && MyClub::Utility::IsAbleSkillLevelUp(price));
}

// A second touch lets it go.
void PlayerDetailMentoringUI::OnClickLevelUpSlot(int slot) {
    const bool isPicked = slot != slotIdx;
    AppSound::PlayUISound(isPicked ? UIEffectSound::SkillGaugeUp : UIEffectSound::SkillGaugeDown);
    Pick(isPicked ? slot : none);
}

void PlayerDetailMentoringUI::OnClickSkillLevelUp() {
    using namespace Manage::Utility;
    if (slotIdx == none) return;
    auto skill = pBase->myClubInfo->attribute[slotIdx].data();
    const int64_t owned = UserInfo::Inst().myClubSP();
    auto onAnswer = [this, card = pBase, slot = slotIdx](MsgID answer) {
        if (answer == MsgID::Ok && card == pBase) onClickSkillLevelUp(slot);
    };
    AppSound::PlayUISound(UIEffectSound::Ok);
    MessageBoxUI::Open(
        {.msgType = MsgType::OkCancel,
         .msg = GetStringFormat(Texts::askToSpendSkillPoints, PriceOf(slotIdx), GetString(skill->nameTID), skill->level,
                                GetMoneyText(owned), GetMoneyText(owned - PriceOf(slotIdx))),
         .onMessage = Bind(this, onAnswer),
         .title = GetString(Texts::levelUpSkill),
         .ok = GetString(Texts::levelUpSkill)});
}

void PlayerDetailMentoringUI::OnActiveLevelUp(int slot, bool isOn) {
    if (size_t(slot) >= uiSlots.size()) return;
    uiSlots[size_t(slot)]->uiSkill->OnActiveLevelUp(isOn);
    if (isOn) AppSound::PlayUISound(UIEffectSound::SkillNewSkillIcon);
}
