#include "club/growth/enhance/MyClubPromoteEnhanceEffectCardUI.h"

#include "cards/club/MyClubInfo.h"
#include "cards/utility/PlayerUtility.h"
#include "cardviews/card/PlayerCard.h"
#include "club/growth/enhance/MyClubPromoteEnhanceStatUI.h"
#include "facts/club/EnhanceUtility.h"
#include "runtime/object/Reflect.h"
#include "texts/Enhance.h"
#include "ui/UIUtil.h"
#include "ui/style/UILabel.h"

COMPONENT(MyClubPromoteEnhanceEffectCardUI)

void MyClubPromoteEnhanceEffectCardUI::Apply(const Shared<PlayerBase>& card, int oldLevel, bool isSuccess,
                                             bool isRecovery) {
    using enum ColorUnit::State;
    auto& enhance = card->myClubInfo->enhance;
    bool wasProtected = !isSuccess && isRecovery && oldLevel > 0;
    cardUI->SetPlayer(card);
    UIUtil::SetActive(go_Success, isSuccess);
    UIUtil::SetActive(go_Protected, wasProtected);
    UIUtil::SetActive(go_Shield, wasProtected);
    UIUtil::SetActive(go_Failure, !isSuccess && !wasProtected);

    UIUtil::SetText(txt_title, isSuccess       ? Texts::enhanced
                               : oldLevel == 0 ? Texts::failedNoHarm
                               : wasProtected  ? Texts::failedButProtected
                                               : Texts::failedLevelLost);
    if (isSuccess)
        UIUtil::SetText(txt_desc, Texts::hasRisenALevel, Manage::Utility::GetPlayerYearNameText(card->cardTID()));
    else
        UIUtil::SetText(txt_desc, Texts::nextAttemptHasMoreChance, enhance.bonusProb());
    UIUtil::SetActive(txt_desc, isSuccess || enhance.bonusProb() > 0);
    UIUtil::SetText(txt_current, Texts::levelPlus, oldLevel);
    UIUtil::SetText(txt_next, Texts::levelPlus, enhance.count);
    txt_next->SetColorOption(enhance.count > oldLevel ? Custom0 : enhance.count < oldLevel ? Custom1 : Normal);
    statUI->Apply(card->isPitcher(), MyClub::Utility::GetStatBeforeEnhance(*card, oldLevel),
                  MyClub::Utility::GetOriginCardStat(*card));
}
