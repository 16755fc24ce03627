/*
 * Shows one of two pictures for success or failure, with a result line and the prize's name put
 * into the prize text.
 */
#include "club/season/finale/pages/SeasonOutcomeUI.h"

#include "facts/season/SeasonPrizes.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Text.h"
#include "ui/UIUtil.h"

COMPONENT(SeasonOutcomeUI)

void SeasonOutcomeUI::Apply(bool isSuccess, int resultText, int prizeText, const ItemUnit& prize) {
    UIUtil::SetActive(image_Success, isSuccess);
    UIUtil::SetActive(image_Fail, !isSuccess);
    UIUtil::SetText(text_Result, resultText);
    // Without a valid prize the line is hidden, whatever the result.
    UIUtil::SetActive(text_Reward, prize.isValid());
    UIUtil::SetText(text_Reward, prizeText, MyClub::Season::Prizes::Name(prize));
}
