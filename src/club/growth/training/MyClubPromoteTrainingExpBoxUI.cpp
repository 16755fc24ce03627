#include "club/growth/training/MyClubPromoteTrainingExpBoxUI.h"

#include "account/UserInfo.h"
#include "cards/items/ItemTBL.h"
#include "cards/utility/TextUtility.h"
#include "club/growth/training/PointSumUI.h"
#include "facts/club/PromoteUtility.h"
#include "facts/notification/Notification.h"
#include "foundation/app/DataCenter.h"
#include "foundation/app/RefreshUI.h"
#include "presentation/sound/AppSound.h"
#include "protocol/mail/Mail.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Text.h"
#include "texts/AppStringTBL.h"
#include "texts/Growth.h"
#include "ui/UIUtil.h"

COMPONENT(MyClubPromoteTrainingExpBoxUI)

static int trainingPoints() { return ItemTBL::GetMoneyTID(MoneyType::MyClubTP); }

static const bool listens = RefreshUI::Listen(RefreshKey::Wallet, MyClubPromoteTrainingExpBoxUI::Refresh);

Ref<MyClubPromoteTrainingExpBoxUI> MyClubPromoteTrainingExpBoxUI::Open(Shared<PlayerBase> card, Action<int> onExpUp,
                                                                       Action<MyClubSubSceneType> onMove) {
    auto box =
        MainUI::ActiveUI<MyClubPromoteTrainingExpBoxUI>(UI::MyClubPromoteTrainingExpBoxUI, UIResc(10057), choiceDepth);
    if (!box) return {};
    box->pBase = std::move(card);
    box->onClickExpUp = std::move(onExpUp);
    box->onClickMove = std::move(onMove);
    box->Apply();
    return box;
}

void MyClubPromoteTrainingExpBoxUI::Refresh() {
    if (!MainUI::IsActiveUI(UI::MyClubPromoteTrainingExpBoxUI)) return;
    MainUI::GetUI<MyClubPromoteTrainingExpBoxUI>(UI::MyClubPromoteTrainingExpBoxUI)->Apply();
}

void MyClubPromoteTrainingExpBoxUI::Apply() {
    const int64_t owned = UserInfo::Inst().myClubTP();
    useTP = MyClub::Utility::GetUseTP(*pBase);
    isAble = owned >= useTP;
    inMail = 0;
    uiPoints->Apply(owned, useTP);
    ShowOffer();
    if (!isAble) LookInMail();
}

void MyClubPromoteTrainingExpBoxUI::ShowOffer() {
    const int percent = pBase->myClubInfo->training.expPercent();
    UIUtil::SetText(label_Desc,
                    isAble   ? Texts::askToFillExperience
                    : inMail ? Texts::trainingPointsInMail
                             : Texts::tooFewTrainingPoints,
                    percent, Manage::Utility::GetMoneyText(isAble ? useTP : inMail));
    UIUtil::SetText(label_Action, isAble ? Texts::ok : inMail ? Texts::takeFromMail : Texts::getPoints);
}

void MyClubPromoteTrainingExpBoxUI::LookInMail() {
    if (!DataCenter::Inst::notificationMgr->IsValid(Notification::Type::MailBox)) return;
    auto onCounted = [this](int64_t points) {
        inMail = points;
        ShowOffer();
    };
    Net::GProtocol::FetchLetters({.itemTID = trainingPoints(), .onCounted = Bind(this, onCounted)});
}

void MyClubPromoteTrainingExpBoxUI::OnClickAction() {
    AppSound::PlayUISound(UIEffectSound::Ok);
    if (inMail) {
        Net::GProtocol::FetchLetters({.itemTID = trainingPoints(), .isTold = true});
        return;
    }
    OnClose();
    if (isAble)
        onClickExpUp(pBase->cardUID);
    else
        onClickMove(MyClubSubSceneType::PromoteChange);
}
