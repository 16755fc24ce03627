#include "club/growth/enhance/MyClubPormoteEnhanceScene.h"

#include "cards/Roster.h"
#include "club/growth/enhance/EnhanceCardListBoxUI.h"
#include "club/growth/enhance/MyClubPromoteEnhanceBoxUI.h"
#include "club/growth/enhance/MyClubPromoteEnhanceEffectBoxUI.h"
#include "club/growth/enhance/MyClubPromoteEnhanceUI.h"
#include "club/scene/MyClubSceneUI.h"
#include "facts/club/EnhanceUtility.h"
#include "facts/club/MyClubManager.h"
#include "presentation/sound/AppSound.h"
#include "protocol/club/Cards.h"
#include "ui/boxes/MessageBoxUI.h"
#include "ui/topbar/MainTopUI.h"

SUB_SCENE(PromoteEnhance, MyClubPormoteEnhanceScene)

namespace {
constexpr int textChoose = 931300;

// The service counts them in another order than the box shows them.
int ProtectionCode(MyClubPromoteEnhanceBoxUI::ItemType type) {
    using enum MyClubPromoteEnhanceBoxUI::ItemType;
    return type == Cash ? 1 : type == Ticket ? 2 : 0;
}
}  // namespace

void MyClubPormoteEnhanceScene::Enter() {
    constexpr int title = 931285;
    MyClubPromoteScene::Enter();
    MainTopUI::Active(title);
    subSceneUI = sceneUI().ActiveSubSceneUI<MyClubPromoteEnhanceUI>(MyClubSceneUI::UIType::PromoteEnhance);
    subSceneUI->onClickTar = Bind(this, &MyClubPormoteEnhanceScene::OnClickSelectCard);
    subSceneUI->onClickMat = Bind(this, &MyClubPormoteEnhanceScene::OnClickEnhanceCard);
    subSceneUI->onEnhance = Bind(this, &MyClubPormoteEnhanceScene::OnClickEnhance);
    subSceneUI->Reset();
}

void MyClubPormoteEnhanceScene::Exit() {
    MyClubPromoteEnhanceEffectBoxUI::Destroy();
    MyClubPromoteScene::Exit();
}

bool MyClubPormoteEnhanceScene::Back() { return MyClubPromoteEnhanceEffectBoxUI::IsActive(); }

void MyClubPormoteEnhanceScene::Refresh() {
    if (subSceneUI) subSceneUI->Refresh();
}

void MyClubPormoteEnhanceScene::ShowResult(const Net::CardEnhanceResult& result) {
    subSceneUI->Reset();
    MyClubPromoteEnhanceEffectBoxUI::Open(myClubMgr().roster->FindCard(result.cardUID), result);
}

void MyClubPormoteEnhanceScene::OnClickSelectCard() {
    constexpr int noCopies = 931327, title = 931299, noneHere = 931301;
    AppSound::PlayUISound(UIEffectSound::Select);
    auto cards = MyClub::Utility::GetEnhanceCard(myClubMgr().roster->GetPlayers());
    if (cards.empty()) return void(MessageBoxUI::Open(MsgType::Ok, noCopies));
    EnhanceCardListBoxUI::Open({.titleNo = title,
                                .okNo = textChoose,
                                .emptyMsgNo = noneHere,
                                .maxFilterCount = 4,
                                .isCountView = false,
                                .lstPlayerBase = std::move(cards),
                                .roster = myClubMgr().roster,
                                .onOk = Bind(subSceneUI.get(), &MyClubPromoteEnhanceUI::ApplyTargetCardUI)});
}

void MyClubPormoteEnhanceScene::OnClickEnhanceCard(const Shared<PlayerBase>& target) {
    constexpr int title = 931321, noSpareCopy = 931322, whichCopies = 931328;
    if (!target) return;
    AppSound::PlayUISound(UIEffectSound::Select);
    auto& roster = myClubMgr().roster;
    auto copies = MyClub::Utility::GetMatEnhanceCard(*target, *roster);
    std::erase_if(copies, [&](auto& copy) {
        return copy->isLock || roster->GetIncludeRosterType(copy->cardUID) != RosterType::Inven;
    });
    EnhanceCardListBoxUI::Open({.titleNo = title,
                                .okNo = textChoose,
                                .emptyMsgNo = noSpareCopy,
                                .tooltipMsgNo = whichCopies,
                                .isCountView = false,
                                .isUseFilter = false,
                                .isExpectFileter = true,
                                .lstPlayerBase = std::move(copies),
                                .roster = roster,
                                .onOk = Bind(subSceneUI.get(), &MyClubPromoteEnhanceUI::ApplyMaterialCardUI)});
}

void MyClubPormoteEnhanceScene::OnClickEnhance(const Shared<PlayerBase>& target, const Shared<PlayerBase>& material) {
    MyClubPromoteEnhanceBoxUI::Open(target, [target, material](MyClubPromoteEnhanceBoxUI::ItemType type, int itemUID) {
        Net::GProtocol::OnSend_R_MYCLUB_CARD_ENHANCE(target->cardUID, material->cardUID, ProtectionCode(type), itemUID);
    });
}
