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

Ref<MyClubPromoteTrainingExpBoxUI> MyClubPromoteTrainingExpBoxUI::Open(const PlayerBase& card, Action<int> onExpUp,
                                                                       Action<MyClubSubSceneType> onMove) {
    auto box =
        MainUI::ActiveUI<MyClubPromoteTrainingExpBoxUI>(UI::MyClubPromoteTrainingExpBoxUI, UIResc(10057), choiceDepth);
    if (!box) return {};
    box->Apply(card);
    box->onClickExpUp = std::move(onExpUp);
    box->onClickMove = std::move(onMove);
    return box;
}

void MyClubPromoteTrainingExpBoxUI::Apply(const PlayerBase& card) {
    const int64_t owned = UserInfo::Inst().myClubTP(), useTP = MyClub::Utility::GetUseTP(card);
    cardUID = card.cardUID;
    isAble = owned >= useTP;
    uiPoints->Apply(owned, useTP);
    UIUtil::SetText(label_Desc, isAble ? Texts::askToFillExperience : Texts::tooFewTrainingPoints,
                    card.myClubInfo->training.expPercent(), Manage::Utility::GetMoneyText(useTP));
    UIUtil::SetText(label_Action, isAble ? Texts::ok : Texts::getPoints);
}

void MyClubPromoteTrainingExpBoxUI::OnClickAction() {
    AppSound::PlayUISound(UIEffectSound::Ok);
    OnClose();
    if (isAble)
        onClickExpUp(cardUID);
    else
        onClickMove(MyClubSubSceneType::PromoteChange);
}
