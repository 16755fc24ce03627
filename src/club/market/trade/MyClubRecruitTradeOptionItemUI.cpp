#include "club/market/trade/MyClubRecruitTradeOptionItemUI.h"

#include "facts/market/trade/TradeTables.h"
#include "presentation/sound/AppSound.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Image.h"
#include "ui/UIUtil.h"

COMPONENT(MyClubRecruitTradeOptionItemUI)

void MyClubRecruitTradeOptionItemUI::Apply(int tid, bool isSelected, bool isAble) {
    auto row = MyClubCombinationOptionTBL::GetData(tid);
    const bool isOffered = row && row->isActive;
    SetActive(isOffered);
    if (!isOffered) return;
    optionTID = tid;
    isSelect = isSelected;
    UIUtil::SetImage(image_Name, UIUtil::GetAtlas("QuickMatch"), row->engNameResc);
    UIUtil::SetActive(image_Select, isSelected);
    UIUtil::SetButtonEnabled(button, isAble);
}

void MyClubRecruitTradeOptionItemUI::OnClick() {
    AppSound::PlayUISound(isSelect ? UIEffectSound::UnSelect : UIEffectSound::Select);
    onClick(isSelect ? 0 : optionTID);
}
