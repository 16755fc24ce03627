#include "club/growth/training/MyClubPromoteTrainingExpBoxUI.h"

#include "account/UserInfo.h"
#include "cards/utility/TextUtility.h"
#include "club/growth/training/PointSumUI.h"
#include "facts/club/PromoteUtility.h"
#include "presentation/sound/AppSound.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Text.h"
#include "texts/AppStringTBL.h"
#include "texts/Growth.h"
#include "ui/UIUtil.h"

COMPONENT(MyClubPromoteTrainingExpBoxUI)
POPUP(MyClubPromoteTrainingExpBoxUI, 97, Popup::Page, 960, UIResc(10057))

Ref<MyClubPromoteTrainingExpBoxUI> MyClubPromoteTrainingExpBoxUI::Open(Shared<PlayerBase> card, Action<int> onExpUp,
                                                                       Action<MyClubSubSceneType> onMove) {
    auto box = MainUI::Open<MyClubPromoteTrainingExpBoxUI>(UI::MyClubPromoteTrainingExpBoxUI);
    if (!box) return {};
    box->pBase = std::move(card);
    box->onClickExpUp = std::move(onExpUp);
    box->onClickMove = std::move(onMove);
    box->Apply();
    return box;
}

void MyClubPromoteTrainingExpBoxUI::Apply() {
    const int64_t owned = UserInfo::Inst().myClubTP();
    const int64_t price = MyClub::Utility::GetUseTP(*pBase);
    isAble = owned >= price;
    uiPoints->Apply(owned, price);
    UIUtil::SetText(label_Desc, isAble ? Texts::askToFillExperience : Texts::tooFewTrainingPoints,
                    pBase->myClubInfo->training.expPercent(), Manage::Utility::GetMoneyText(price));
    UIUtil::SetText(label_Action, isAble ? Texts::ok : Texts::getPoints);
}

void MyClubPromoteTrainingExpBoxUI::OnClickAction() {
    AppSound::PlayUISound(UIEffectSound::Ok);
    OnClose();
    if (isAble)
        onClickExpUp(pBase->cardUID);
    else
        onClickMove(MyClubSubSceneType::PromoteChange);
}
