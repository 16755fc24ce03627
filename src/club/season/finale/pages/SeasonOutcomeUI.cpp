#include "club/season/finale/pages/SeasonOutcomeUI.h"

#include "facts/season/SeasonPrizes.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Text.h"
#include "texts/SeasonFinale.h"
#include "ui/UIUtil.h"

COMPONENT(SeasonOutcomeUI)

void SeasonOutcomeUI::Apply(bool isSuccess, int resultText, const ItemUnit& prize) {
    UIUtil::SetActive(image_Success, isSuccess);
    UIUtil::SetActive(image_Fail, !isSuccess);
    UIUtil::SetText(text_Result, resultText);
    UIUtil::SetText(text_Reward, prize.isValid() ? Texts::rewardIs : Texts::noReward,
                    MyClub::Season::Prizes::Name(prize));
}
