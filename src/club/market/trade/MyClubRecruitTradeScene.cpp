#include "club/market/trade/MyClubRecruitTradeScene.h"

#include "cards/utility/TextUtility.h"
#include "cardviews/select/SmallCardListBoxUI.h"
#include "club/market/trade/MyClubRecruitTradeOptionUI.h"
#include "club/market/trade/MyClubRecruitTradeSceneUI.h"
#include "club/market/trade/TradeResultBoxUI.h"
#include "club/scene/MyClubScene.h"
#include "facts/club/ClientNotifications.h"
#include "facts/club/MyClubManager.h"
#include "facts/market/trade/TradeTables.h"
#include "net/Request.h"
#include "protocol/DataGlobalProtocol.h"
#include "protocol/club/Recruit.h"
#include "protocol/packets/RecruitPackets.h"
#include "texts/Recruit.h"
#include "ui/boxes/MessageBoxUI.h"
#include "ui/topbar/MainTopUI.h"

SUB_SCENE(RecruitTrade, MyClubRecruitTradeScene)

using DataGlobalProtocol::OrShowFailure;

namespace {
constexpr auto sourceCount = MyClub::tradedCards;

// What the service would take.
PlayerList SpareForTrade(const Roster& roster) {
    return roster.GetPlayers([](const PlayerBase& card) { return card.cardTradeable && !card.isLock; },
                             RosterType::Inven);
}

PlayerList CardsMissedLeast(const Roster& roster) {
    auto cards = SpareForTrade(roster);
    std::ranges::stable_sort(cards, {}, [](auto& card) { return card->overall(); });
    cards.resize(std::min(cards.size(), sourceCount));
    return cards;
}
}  // namespace

void MyClubRecruitTradeScene::OnMade() {
    Follow(this, &MyClubRecruitTradeScene::Refresh, MyClubManager::changed, MyClubManager::cardsChanged);
}

void MyClubRecruitTradeScene::Enter() {
    MyClubSubScene::Enter();
    MainTopUI::Active(Texts::titleTrade);
    subSceneUI = sceneUI().ActiveSubSceneUI<MyClubRecruitTradeSceneUI>(MyClubSceneUI::UIType::RecruitTrade);
    subSceneUI->onSlotSelect = Bind(this, &MyClubRecruitTradeScene::OnSlotSelect);
    subSceneUI->onAuto = Bind(this, &MyClubRecruitTradeScene::OnAutoRegist);
    subSceneUI->onReset = Bind(this, &MyClubRecruitTradeScene::OnReset);
    subSceneUI->onTrade = Bind(this, &MyClubRecruitTradeScene::OnTrade);
    subSceneUI->uiOption->onOptionChange = Bind(this, &MyClubRecruitTradeScene::OnOptionChange);
    subSceneUI->uiOption->ResetClass();
    Refresh();
    AskWhoWaits();
}

void MyClubRecruitTradeScene::Exit() { trade = {}; }

void MyClubRecruitTradeScene::Refresh() {
    subSceneUI->uiOption->SetHasCards(!SpareForTrade(*myClubMgr().roster).empty());
    subSceneUI->Refresh(trade);
}

void MyClubRecruitTradeScene::AskWhoWaits() {
    Net::Ask<Net::A_MYCLUB_COMBINATE_INFO>(this, Net::R_MYCLUB_COMBINATE_INFO{}, [this](auto& told) {
        if (told.isWaiting) ShowResult(told.cardTID, told.isSpecial);
    });
}

void MyClubRecruitTradeScene::ShowResult(int cardTID, bool isSpecial) {
    TradeResultBoxUI::Open({.cardTID = cardTID,
                            .isSpecial = isSpecial,
                            .onRecruit = [] { Net::GProtocol::OnSend_R_MYCLUB_COMBINATE_RECRUIT(); },
                            .onClose = Bind(this, &MyClubRecruitTradeScene::OnReset)});
}

bool MyClubRecruitTradeScene::HasSpareCards() const {
    if (!SpareForTrade(*myClubMgr().roster).empty()) return true;
    MessageBoxUI::Open(MsgType::Ok, Texts::noCardToTrade);
    return false;
}

void MyClubRecruitTradeScene::OnSlotSelect() {
    if (!HasSpareCards()) return;
    SmallCardListBoxUI::Open({.titleNo = Texts::cardsToTrade,
                              .okNo = Texts::takeThese,
                              .errorTitleNo = Texts::cardsToTradeFull,
                              .errorMsgNo = Texts::threeCardsChosen,
                              .countMsgNo = Texts::moreToChoose,
                              .selectCount = int(sourceCount),
                              .lstPlayerBase = SpareForTrade(*myClubMgr().roster),
                              .selectList = trade.sources,
                              .onOk = Bind(this, &MyClubRecruitTradeScene::OnRegist)});
}

void MyClubRecruitTradeScene::OnAutoRegist() {
    if (HasSpareCards()) OnRegist(CardsMissedLeast(*myClubMgr().roster));
}

void MyClubRecruitTradeScene::OnRegist(const PlayerList& cards) {
    trade.sources = cards;
    if (!trade.isAbleOptionChange()) trade.currentOption = 0;
    subSceneUI->uiOption->ResetClass();
    Refresh();
}

void MyClubRecruitTradeScene::OnOptionChange(int optionTID) {
    trade.currentOption = optionTID;
    Refresh();
}

void MyClubRecruitTradeScene::OnReset() {
    trade = {};
    Refresh();
}

void MyClubRecruitTradeScene::OnTrade() {
    auto option = MyClubCombinationOptionTBL::GetData(trade.currentOption);
    Net::R_MYCLUB_COMBINATE asked{.optionTID = uint8_t(trade.currentOption)};
    for (auto& card : trade.sources) asked.cardUIDs.push_back(card->cardUID);
    auto send = [this, asked] {
        Net::Ask<Net::A_MYCLUB_COMBINATE>(this, asked, [this](auto& told) {
            OnReset();
            ShowResult(told.cardTID, told.isSpecial);
        });
    };
    auto box = MessageBoxData::Ask(
        Manage::Utility::GetString(option ? Texts::askToTradeThreeWithWish : Texts::askToTradeThree), Bind(this, send),
        Manage::Utility::GetString(Texts::askTradeTitle));
    if (option) {
        auto priceIn = [&](MoneyType type) { return type == option->moneyType ? option->moneyValue : -1; };
        box.AddMoney(priceIn(MoneyType::Gold), priceIn(MoneyType::Cash), priceIn(MoneyType::Mileage));
    }
    MessageBoxUI::Open(std::move(box));
}

// Refused while another card waits: then that one is shown.
RECEIVE(A_MYCLUB_COMBINATE) {
    using enum Notification::Type;
    auto result = Net::GProtocol::OnRecv_A_MYCLUB_COMBINATE(packet);
    auto scene = MyClubScene::Current<MyClubRecruitTradeScene>();
    if (scene && result.returnCode() == Net::ReturnCode::E_MYCLUB_IS_EXISTS_TRADE_INFO) scene->AskWhoWaits();
    if (result.isOK())
        DataCenter::Utility::CheckClientNotifications({C_MyClubTrainingMax_Lineup, C_MyClubExpMax_Lineup, C_NewCard});
    return OrShowFailure(result);
}

RECEIVE(A_MYCLUB_COMBINATE_RETRY) {
    int cardTID = 0;
    auto result = Net::GProtocol::OnRecv_A_MYCLUB_COMBINATE_RETRY(packet, cardTID);
    auto scene = MyClubScene::Current<MyClubRecruitTradeScene>();
    if (scene && result.isOK()) scene->ShowResult(cardTID, false);
    return OrShowFailure(result);
}

RECEIVE(A_MYCLUB_COMBINATE_RECRUIT) {
    Shared<PlayerBase> card;
    auto result = Net::GProtocol::OnRecv_A_MYCLUB_COMBINATE_RECRUIT(packet, card);
    if (!result.isOK()) return OrShowFailure(result);
    TradeResultBoxUI::Close();
    if (result.returnCode() == Net::ReturnCode::S_PLAYER_IS_MAILSEND)
        MessageBoxUI::Open(MsgType::Ok, Texts::clubFullHeWaits);
    return result;
}
