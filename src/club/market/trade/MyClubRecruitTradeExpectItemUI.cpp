#include "club/market/trade/MyClubRecruitTradeExpectItemUI.h"

#include "cards/growth/Odds.h"
#include "runtime/object/Reflect.h"
#include "texts/TutorialDownload.h"
#include "ui/UIUtil.h"
#include "ui/style/UILabel.h"

COMPONENT(MyClubRecruitTradeExpectItemUI)

void MyClubRecruitTradeExpectItemUI::Apply(const std::string& name, int prob, bool isLikeliest) {
    object().name = name;
    UIUtil::SetText(text_Name, name);
    UIUtil::SetText(text_Prob, Texts::percent, Format("{0:0.00}", double(prob) / MyClub::Odds::onePercent));
    text_Prob->SetColorOption(isLikeliest ? ColorUnit::State::Custom0 : ColorUnit::State::Normal);
    SetSelected(false);
}

void MyClubRecruitTradeExpectItemUI::SetSelected(bool value) { UIUtil::SetActive(image_Select, value); }
