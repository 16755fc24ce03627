#include "club/growth/enhance/MyClubPromoteEnhanceEffectCardUI.h"

#include "cards/club/MyClubInfo.h"
#include "cards/utility/PlayerUtility.h"
#include "cardviews/card/PlayerCard.h"
#include "club/growth/enhance/MyClubPromoteEnhanceStatUI.h"
#include "facts/club/EnhanceUtility.h"
#include "runtime/object/Reflect.h"
#include "ui/UIUtil.h"
#include "ui/style/UILabel.h"

COMPONENT(MyClubPromoteEnhanceEffectCardUI)

void MyClubPromoteEnhanceEffectCardUI::Apply(const Shared<PlayerBase>& card, int oldLevel, bool isSuccess,
                                             bool isRecorvery) {
    using enum ColorUnit::State;
    constexpr int risen = 931312, kept = 931313, dropped = 931314, nothingLost = 931326, level = 931315;
    constexpr int isStronger = 837011, betterOdds = 837012;
    auto& enhance = card->myClubInfo->enhance;
    bool wasProtected = !isSuccess && isRecorvery && oldLevel > 0;
    cardUI->SetPlayer(card);
    UIUtil::SetActive(go_Success, isSuccess);
    UIUtil::SetActive(go_Protected, wasProtected);
    UIUtil::SetActive(go_Shield, wasProtected);
    UIUtil::SetActive(go_Failure, !isSuccess && !wasProtected);

    UIUtil::SetText(txt_title, isSuccess ? risen : oldLevel == 0 ? nothingLost : wasProtected ? kept : dropped);
    if (isSuccess)
        UIUtil::SetText(txt_desc, isStronger, Manage::Utility::GetPlayerYearNameText(card->cardTID()));
    else
        UIUtil::SetText(txt_desc, betterOdds, enhance.bonusProb());
    UIUtil::SetText(txt_current, level, oldLevel);
    UIUtil::SetText(txt_next, level, enhance.count);
    txt_next->SetColorOption(enhance.count > oldLevel ? Custom0 : enhance.count < oldLevel ? Custom1 : Normal);
    statUI->Apply(card->isPitcher(), MyClub::Utility::GetStatBeforeEnhance(*card, oldLevel),
                  MyClub::Utility::GetOriginCardStat(*card));
}
