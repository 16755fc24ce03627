// What the player sees of his letters.
#include "cards/PlayerFactory.h"
#include "cards/items/ItemTBL.h"
#include "cards/utility/TextUtility.h"
#include "foundation/AppString.h"
#include "foundation/app/RefreshUI.h"
#include "lobby/mail/MailInvenBoxUI.h"
#include "lobby/scene/HomeMenuBoxUI.h"
#include "lobby/shop/packs/CardOpenFX_N.h"
#include "lobby/shop/packs/CardPackOpenUI.h"
#include "protocol/DataGlobalProtocol.h"
#include "protocol/mail/Mail.h"
#include "texts/Answers.h"
#include "texts/MailBox.h"
#include "texts/ShopScreens.h"
#include "ui/MainUI.h"
#include "ui/boxes/MessageBoxUI.h"
#include "ui/boxes/ShowItems.h"

using DataGlobalProtocol::OrShowFailure;

static Mail::MailData ToMail(const Net::MailData& from) {
    Mail::MailData mail{.mailUID = from.mailUID, .mailType = from.mailType};
    mail.expireTimer.Active(from.remainSec);
    if (Mail::Utility::TryParseSpecialType(from.mailType)) {
        mail.itemUnit = ItemUnitEx(from.itemTID, from.itemCount);
        mail.specialCode = from.cardTID;
    } else if (from.cardTID > 0) {
        mail.itemUnit = ItemUnitEx(from.itemTID, 1);
        mail.playerBase = PlayerFactory::BuildNewCard(from.cardTID);
    } else if (from.itemTID > 0) {
        mail.itemUnit = ItemUnitEx(from.itemTID, from.itemCount);
    }
    return mail;
}

static bool IsWanted(const MailBox::Fetched& fetched, const Net::MailData& letter) {
    if (fetched.cardTID) return letter.cardTID == fetched.cardTID;
    if (fetched.itemTID) return letter.itemTID == fetched.itemTID;
    if ((!fetched.mailType || fetched.withTold) && Mail::IsTold(letter.mailType)) return true;
    return fetched.mailType && (letter.mailType == fetched.mailType || letter.mailType == fetched.otherType);
}

static void TakeFetched(const MailBox::Fetched& fetched, std::vector<Net::MailData> letters) {
    std::erase_if(letters, [&](auto& letter) { return !IsWanted(fetched, letter); });
    if (fetched.onCounted) {
        int64_t count = 0;
        for (auto& letter : letters) count += letter.itemCount;
        return fetched.onCounted(count);
    }
    if (fetched.cardTID && letters.size() > 1) letters.resize(1);
    auto& box = MailInvenBoxUI::GetSetInfo().mailInfo;
    box.Reset();
    std::ranges::transform(letters, std::back_inserter(box.lstMail), ToMail);
    box.takesAll = true;
    if (fetched.withTold) MailBox::NoteTakenLetters();
    // Who has risen by several levels has seen only the last one's gift.
    box.isTold = fetched.isTold && std::ranges::count(letters, Mail::fromLevels, &Net::MailData::mailType) <= 1;
    box.opensPacks = fetched.opensPacks;
    if (auto mailUIDs = box.MailsToReceive(); !mailUIDs.empty())
        Net::GProtocol::OnSend_R_MAILITEM_RECV_ALL(std::move(mailUIDs));
}

static bool isReading() {
    return MainUI::IsActiveUI(UI::MailInvenBoxUI) &&
           MailInvenBoxUI::GetSetInfo().curMainTab == MailInvenBox::MainTab::Mail;
}

// Small rewards are his without a visit to the mail, once a screen has told him of them.
static void TakeTold() {
    if (!isReading() && MailBox::hasTakenLetters()) Net::GProtocol::FetchLetters({.isTold = true});
}
static const bool takesTold = RefreshUI::Listen(RefreshKey::RewardSeen, TakeTold);

// Asks for the next page until all letters are there.
RECEIVE(A_MAILITEM_LIST) {
    Net::MailListData page;
    auto result = Net::GProtocol::OnRecv_A_MAILITEM_LIST(packet, page);
    const auto fetched = std::exchange(MailBox::fetched, {});
    if (!result.isOK()) return OrShowFailure(result);
    if (fetched) {
        TakeFetched(fetched, std::move(page.mailDatas));
        return result;
    }
    auto& box = MailInvenBoxUI::GetSetInfo().mailInfo;
    const int before = box.curMailCount();
    for (auto& mail : page.mailDatas)  // a letter that arrives between two pages pushes one that is known into the next
        if (!box.FindMail(mail.mailUID)) box.lstMail.push_back(ToMail(mail));
    box.isComplete = box.curMailCount() == before || box.curMailCount() >= page.maxMailCount;
    if (box.isComplete) {
        MailInvenBoxUI::Active();
        HomeMenuBoxUI::Close();
    } else {
        Net::GProtocol::OnSend_R_MAILITEM_LIST(box.nxtMailIndex(), Mail::Define::REQ_MAIL_COUNT);
    }
    return result;
}

static void LeaveEmptied() {
    if (std::exchange(MailInvenBoxUI::GetSetInfo().mailInfo.isEmptied, false)) MailInvenBoxUI::Close();
}

static void ShowTaken(std::string msg, ItemUnits items);

// One kind after the other: a pack's show hides the next question until it is over.
static void OpenFirstPack(const ItemUnits& items) {
    auto pack = MailInvenBoxUI::FindPack(items);
    if (!pack) return;
    ItemUnits others;
    for (auto& item : items)
        if (item.itemTID != pack->itemTID() && MailInvenBoxUI::FindPack({item})) others.push_back(item);
    MailInvenBoxUI::OpenPacks(*pack, [others] {
        if (!others.empty()) ShowTaken(AppString::GetString(Texts::morePacksWait), others);
    });
}

// Its packs can be opened right there.
static void ShowTaken(std::string msg, ItemUnits items) {
    MessageBoxData box{.msg = std::move(msg), .itemUnits = std::move(items)};
    box.isGain = !box.itemUnits.empty();
    box.onMessage = [](MsgID) { LeaveEmptied(); };
    if (auto pack = MailInvenBoxUI::FindPack(box.itemUnits)) {
        std::ranges::stable_partition(box.itemUnits, [](auto& item) { return !MailInvenBoxUI::FindPack({item}); });
        if (!MailInvenBoxUI::HasChoice(pack->itemTID())) MailInvenBoxUI::OfferToOpen(box);
        box.onMessage = [items = box.itemUnits](MsgID answer) {
            LeaveEmptied();
            if (answer == MsgID::Ok) OpenFirstPack(items);
        };
    }
    ShowItems(std::move(box));
}

// Of what he knows already only packs are news: they can be opened now. He is asked once.
static void OfferPacks(ItemUnits items, std::optional<bool> isWanted) {
    std::erase_if(items, [](auto& item) { return !MailInvenBoxUI::FindPack({item}); });
    if (items.empty()) return;
    if (isWanted) return *isWanted ? OpenFirstPack(items) : void();
    const int first = items.front().itemTID;
    if (MailInvenBoxUI::HasChoice(first)) return OpenFirstPack(items);  // the box with the choice asks
    const auto& name = ItemTBL::GetData(first)->itemName();
    ShowTaken(Manage::Utility::GetStringFormat(Texts::askToOpenPack, name), items);
}

// All that was taken together, in one go.
static void ShowTaken(int lettersLeft) {
    auto& box = MailInvenBoxUI::GetSetInfo().mailInfo;
    auto [letters, items, cards, isBought] = std::exchange(box.taken, {});
    if (std::exchange(box.isTold, false) && !lettersLeft)
        OfferPacks(std::move(items), std::exchange(box.opensPacks, {}));
    else if (!items.empty() || lettersLeft)
        ShowTaken(Manage::Utility::GetStringFormat(lettersLeft ? Texts::someLettersHaveToWait : Texts::takenFromMail,
                                                   letters + lettersLeft, letters),
                  items);
    if (!cards.empty()) isBought ? CardOpenFX_N::Welcome(std::move(cards)) : CardPackOpenUI::Open(std::move(cards));
}

// A letter that has run out while the list was open is still there: it is read anew.
static Net::Result OnMailFailure(const Net::Result& failure) {
    if (failure.returnCode() == Net::ReturnCode::E_MAILBOX_INVALID_MAILITEM) {
        MailInvenBoxUI::GetSetInfo().mailInfo.Reset();
        Net::GProtocol::OnSend_R_MAILITEM_LIST(1, Mail::Define::REQ_MAIL_COUNT);
    }
    return OrShowFailure(failure);
}

RECEIVE(A_MAILITEM_RECV) {
    Net::MailRecvData received;
    auto result = Net::GProtocol::OnRecv_A_MAILITEM_RECV(packet, received);
    auto& box = MailInvenBoxUI::GetSetInfo().mailInfo;
    if (!result.isOK()) {
        if (box.taken.letters) ShowTaken(0);
        return OnMailFailure(result);
    }
    box.selectedMail.clear();
    for (int64_t mailUID : received.successMails)
        if (auto mail = box.FindMail(mailUID); mail && mail->playerBase && mail->mailType != Mail::fromPurchases)
            box.taken.isBought = false;
    box.RemoveMails(received.successMails);
    box.taken.letters += int(received.successMails.size());
    std::ranges::move(received.items, std::back_inserter(box.taken.items));
    std::ranges::move(received.cards, std::back_inserter(box.taken.cards));
    if (box.takesAll && received.failedMails.empty())
        if (auto next = box.MailsToReceive(); !next.empty()) {
            Net::GProtocol::OnSend_R_MAILITEM_RECV_ALL(std::move(next));
            return result;
        }
    box.isEmptied = std::exchange(box.takesAll, false) && isReading() && box.lstMail.empty();
    ShowTaken(int(received.failedMails.size()));
    if (MainUI::IsActiveUI(UI::MailInvenBoxUI)) {
        MailBox::NoteTakenLetters();
        MailInvenBoxUI::Active();
    }
    return result;
}

RECEIVE(A_MAILITEM_DELETE) {
    Net::MailDelData deleted;
    auto result = Net::GProtocol::OnRecv_A_MAILITEM_DELETE(packet, deleted);
    if (!result.isOK()) return OnMailFailure(result);
    MailInvenBoxUI::GetSetInfo().mailInfo.RemoveMails(deleted.mails);
    MailInvenBoxUI::Active();
    return result;
}
