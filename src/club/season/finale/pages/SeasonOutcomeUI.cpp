#include "club/season/finale/pages/SeasonOutcomeUI.h"

#include "facts/season/SeasonPrizes.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Text.h"
#include "ui/UIUtil.h"

COMPONENT(SeasonOutcomeUI)

void SeasonOutcomeUI::Apply(bool isSuccess, int resultText, const ItemUnit& prize) {
    constexpr int prizeIs = 932061, noPrize = 932069;
    UIUtil::SetActive(image_Success, isSuccess);
    UIUtil::SetActive(image_Fail, !isSuccess);
    UIUtil::SetText(text_Result, resultText);
    UIUtil::SetText(text_Reward, prize.isValid() ? prizeIs : noPrize, MyClub::Season::Prizes::Name(prize));
}
