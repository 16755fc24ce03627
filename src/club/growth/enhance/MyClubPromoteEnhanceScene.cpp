#include "club/growth/enhance/MyClubPromoteEnhanceScene.h"

#include "cards/Roster.h"
#include "cards/club/MyClubInfo.h"
#include "cards/growth/Odds.h"
#include "cards/items/ItemManager.h"
#include "club/growth/enhance/EnhanceCardListBoxUI.h"
#include "club/growth/enhance/MyClubPromoteEnhanceBoxUI.h"
#include "club/growth/enhance/MyClubPromoteEnhanceEffectBoxUI.h"
#include "club/growth/enhance/MyClubPromoteEnhanceUI.h"
#include "club/scene/MyClubSceneUI.h"
#include "facts/club/EnhanceUtility.h"
#include "facts/club/MyClubManager.h"
#include "net/Request.h"
#include "presentation/sound/AppSound.h"
#include "protocol/packets/CardPackets.h"
#include "texts/Enhance.h"
#include "ui/boxes/MessageBoxUI.h"
#include "ui/topbar/MainTopUI.h"

SUB_SCENE(PromoteEnhance, MyClubPromoteEnhanceScene)

namespace {
// The service counts them in another order than the box shows them.
int ProtectionCode(MyClubPromoteEnhanceBoxUI::ItemType type) {
    using enum MyClubPromoteEnhanceBoxUI::ItemType;
    return type == Cash ? 1 : type == Ticket ? 2 : 0;
}
}  // namespace

void MyClubPromoteEnhanceScene::OnMade() {
    Follow(this, &MyClubPromoteEnhanceScene::Refresh, MyClubManager::cardsChanged, MyClubManager::cardsGrown,
           ItemManager::changed);
}

void MyClubPromoteEnhanceScene::Enter() {
    MyClubPromoteScene::Enter();
    MainTopUI::Active(Texts::titleEnhance);
    subSceneUI = sceneUI().ActiveSubSceneUI<MyClubPromoteEnhanceUI>(MyClubSceneUI::UIType::PromoteEnhance);
    subSceneUI->onClickTar = Bind(this, &MyClubPromoteEnhanceScene::OnClickSelectCard);
    subSceneUI->onClickMat = Bind(this, &MyClubPromoteEnhanceScene::OnClickEnhanceCard);
    subSceneUI->onEnhance = Bind(this, &MyClubPromoteEnhanceScene::OnClickEnhance);
    subSceneUI->ApplyTargetCardUI(nullptr);
    ShowWhetherPairs();
}

void MyClubPromoteEnhanceScene::ShowWhetherPairs() {
    subSceneUI->SetHasPairs(!MyClub::Utility::GetEnhanceCard(myClubMgr().roster->GetPlayers()).empty());
}

void MyClubPromoteEnhanceScene::Exit() {
    MyClubPromoteEnhanceEffectBoxUI::Destroy();
    MyClubPromoteScene::Exit();
}

bool MyClubPromoteEnhanceScene::Back() { return MyClubPromoteEnhanceEffectBoxUI::IsActive(); }

void MyClubPromoteEnhanceScene::Refresh() {
    subSceneUI->Refresh(*myClubMgr().roster);
    ShowWhetherPairs();
}

void MyClubPromoteEnhanceScene::OnClickSelectCard() {
    AppSound::PlayUISound(UIEffectSound::Select);
    auto cards = MyClub::Utility::GetEnhanceCard(myClubMgr().roster->GetPlayers());
    if (cards.empty()) return void(MessageBoxUI::Open(MsgType::Ok, Texts::enhancingNeedsTwoCopies));
    // Of two equal copies the one in the lineup comes first: the other one can be used up.
    std::ranges::stable_partition(cards, [this](auto& card) { return !SpareCopies(*card).empty(); });
    EnhanceCardListBoxUI::Open({.titleNo = Texts::chooseCardToEnhance,
                                .okNo = Texts::choose,
                                .emptyMsgNo = Texts::noCardHasACopy,
                                .maxFilterCount = 4,
                                .isCountView = false,
                                .lstPlayerBase = std::move(cards),
                                .roster = myClubMgr().roster,
                                .onOk = Bind(subSceneUI.get(), &MyClubPromoteEnhanceUI::ApplyTargetCardUI)});
}

PlayerList MyClubPromoteEnhanceScene::SpareCopies(const PlayerBase& target) const {
    auto& roster = myClubMgr().roster;
    auto copies = MyClub::Utility::GetMatEnhanceCard(target, *roster);
    std::erase_if(copies, [&](auto& copy) {
        return copy->isLock || roster->GetIncludeRosterType(copy->cardUID) != RosterType::Inven;
    });
    return copies;
}

void MyClubPromoteEnhanceScene::OnClickEnhanceCard(const Shared<PlayerBase>& target) {
    if (!target) return;
    AppSound::PlayUISound(UIEffectSound::Select);
    EnhanceCardListBoxUI::Open({.titleNo = Texts::chooseCopyToUseUp,
                                .okNo = Texts::choose,
                                .emptyMsgNo = Texts::noSpareCopy,
                                .tooltipMsgNo = Texts::onlyUnlockedCopies,
                                .isCountView = false,
                                .isUseFilter = false,
                                .isExpectFilter = true,
                                .lstPlayerBase = SpareCopies(*target),
                                .roster = myClubMgr().roster,
                                .onOk = Bind(subSceneUI.get(), &MyClubPromoteEnhanceUI::ApplyMaterialCardUI)});
}

void MyClubPromoteEnhanceScene::OnClickEnhance(const Shared<PlayerBase>& target, const Shared<PlayerBase>& material) {
    using Protection = MyClubPromoteEnhanceBoxUI::ItemType;
    const auto chance = MyClub::Utility::GetEnhanceChance(*target, *material, target->myClubInfo->enhance.point);
    auto attempt = [this, target, material](Protection type, int itemUID) {
        const int oldLevel = target->myClubInfo->enhance.count;
        Net::Ask<Net::A_MYCLUB_CARD_ENHANCE>(
            this,
            Net::R_MYCLUB_CARD_ENHANCE{target->cardUID, material->cardUID, uint8_t(ProtectionCode(type)), itemUID},
            [target, oldLevel](auto& told) {
                MyClubPromoteEnhanceEffectBoxUI::Open(target, oldLevel, told.isSuccess, told.isRecovery);
            });
    };
    MyClubPromoteEnhanceBoxUI::Open(target, chance && *chance >= MyClub::Odds::certain, Bind(this, attempt));
}
