#include "club/growth/enhance/MyClubPromoteEnhanceUI.h"

#include "cards/Roster.h"
#include "cards/club/MyClubInfo.h"
#include "cards/growth/EnhanceTables.h"
#include "cards/growth/GrowthRules.h"
#include "club/growth/enhance/MyClubPromoteEnhanceStatUI.h"
#include "club/growth/picker/MyClubPromoteSelectCardUI.h"
#include "facts/club/EnhanceUtility.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Image.h"
#include "texts/Enhance.h"
#include "ui/UIUtil.h"
#include "ui/pictures/CardImages.h"
#include "ui/style/UILabel.h"

COMPONENT(MyClubPromoteEnhanceUI)

void MyClubPromoteEnhanceUI::Init() {
    tarcardUI->Init();
    matcardUI->Init();
    tarcardUI->onClick = Bind(this, [this] { onClickTar(); });
    matcardUI->onClick = Bind(this, [this] { onClickMat(tarcardUI->pBase); });
}

void MyClubPromoteEnhanceUI::SetHasPairs(bool value) {
    UIUtil::SetActive(go_Choose, value);
    UIUtil::SetActive(go_NoPair, !value);
}

void MyClubPromoteEnhanceUI::Refresh(const Roster& roster) {
    auto target = tarcardUI->pBase, material = matcardUI->pBase;
    if (material && !roster.FindCard(material->cardUID)) target = material = {};
    ApplyTargetCardUI(target);
    ApplyMaterialCardUI(material);
}

void MyClubPromoteEnhanceUI::ApplyTargetCardUI(const Shared<PlayerBase>& card) {
    tarcardUI->Apply(card);
    tarcardUI->OnActivePopup(!card);
    ApplyEnhanceCount(card);
    ApplyMaterialCardUI(nullptr);
}

void MyClubPromoteEnhanceUI::ApplyMaterialCardUI(const Shared<PlayerBase>& copy) {
    using namespace MyClub::Utility;
    auto target = tarcardUI->pBase;
    bool isReady = target && copy && copy->cardTID() == target->cardTID();  // once upgraded it is a copy no more
    auto card = isReady ? copy : nullptr;
    matcardUI->Apply(card);
    matcardUI->OnActivePopup(target && !card);
    ApplyEnhanceData(target, card);
    UIUtil::SetButtonEnabled(btnEnhance, isReady);
    UIUtil::SetActive(obj_empty, !isReady);
    UIUtil::SetActive(statGroupUI, isReady);
    if (isReady)
        statGroupUI->Apply(target->isPitcher(), GetOriginCardStat(*target),
                           GetEnhanceCardPredictStat(*target, GetEnhanceLevel(*target) + 1));
}

void MyClubPromoteEnhanceUI::ApplyEnhanceCount(const Shared<PlayerBase>& target) {
    if (!target) {
        UIUtil::SetText(txtcurEnhance, Texts::chanceNotKnown);
        UIUtil::SetText(txtnextEnhance, Texts::chanceNotKnown);
        return;
    }
    auto& enhance = target->myClubInfo->enhance;
    UIUtil::SetText(txtcurEnhance, Texts::levelOfMost, enhance.count, enhance.maxCount());
    UIUtil::SetText(txtnextEnhance, Texts::levelOfMost, enhance.count + 1, enhance.maxCount());
}

void MyClubPromoteEnhanceUI::ApplyEnhanceData(const Shared<PlayerBase>& target, const Shared<PlayerBase>& material) {
    txtenhanceProb->SetColorOption(ColorUnit::State::Normal);
    for (auto& text : {Ref<Text>(txtenhanceProb), txtCost, txtShieldItem}) UIUtil::SetText(text, Texts::chanceNotKnown);
    UIUtil::SetActive(imgGold, false);
    if (!target || !material) return;

    ApplyOdds(*target, *material);
    UIUtil::SetText(txtShieldItem, Texts::protectionsOwned, MyClub::Utility::GetProtectionCount());
    if (auto price = MyClubEnhanceCostTBL::GetData(target->cardKindTID(), target->myClubInfo->enhance.count)) {
        UIUtil::SetText(txtCost, "{0:n0}", price->cost);
        UIUtil::SetActive(imgGold, true);
        Manage::Utility::SetMoneyIcon(imgGold, price->costType);
    }
}

void MyClubPromoteEnhanceUI::ApplyOdds(const PlayerBase& target, const PlayerBase& material) {
    using enum ColorUnit::State;
    constexpr int poorUpTo = 5, fairUpTo = 90;
    auto& enhance = target.myClubInfo->enhance;
    auto whole = MyClub::Utility::GetEnhanceChance(target, material, enhance.point);
    if (!whole) return;
    bool isCertain = *whole >= MyClub::Odds::certain;
    int prob = MyClub::Odds::WholePercent(isCertain ? MyClub::Odds::certain
                                                    : *MyClub::Utility::GetEnhanceChance(target, material, 0));
    txtenhanceProb->SetColorOption(prob <= poorUpTo ? Custom0 : prob <= fairUpTo ? Custom1 : Custom2);
    if (isCertain || enhance.bonusProb() == 0)
        UIUtil::SetText(txtenhanceProb, Texts::chanceOfSuccess, prob);
    else
        UIUtil::SetText(txtenhanceProb, Texts::percentWithBonus, prob, enhance.bonusProb());
}

void MyClubPromoteEnhanceUI::OnClickEnhance() { onEnhance(tarcardUI->pBase, matcardUI->pBase); }
