// What the player sees of his letters.
#include "cards/PlayerBase.h"
#include "cards/utility/TextUtility.h"
#include "facts/mail/MailBox.h"
#include "lobby/mail/MailInvenBoxUI.h"
#include "lobby/scene/HomeMenuBoxUI.h"
#include "protocol/DataGlobalProtocol.h"
#include "protocol/mail/Mail.h"
#include "texts/Answers.h"
#include "ui/boxes/MessageBoxData.h"
#include "ui/boxes/ShowItems.h"

using DataGlobalProtocol::OrShowFailure;

RECEIVE(A_MAILITEM_LIST) {
    auto result = Net::GProtocol::OnRecv_A_MAILITEM_LIST(packet);
    if (result.isOK() && MailBox::Inst().isComplete) {
        MailInvenBoxUI::Active();
        HomeMenuBoxUI::Close();
    }
    return OrShowFailure(result);
}

// What the letters held. A player is shown with his portrait, and further ones by their names.
static void ShowTaken(const Net::MailRecvData& received) {
    using Manage::Utility::GetStringFormat;
    const size_t taken = received.successMails.size(), waiting = received.failedMails.size();
    MessageBoxData box{
        .msg = GetStringFormat(waiting ? Texts::someLettersHaveToWait : Texts::takenFromMail, taken + waiting, taken),
        .itemUnits = received.items};
    for (auto& card : received.cards)
        if (!box.player)
            box.player = card;
        else
            box.playerDesc += (box.playerDesc.empty() ? "+ " : ", ") + card->name();
    ShowItems(std::move(box));
}

RECEIVE(A_MAILITEM_RECV) {
    Net::MailRecvData received;
    auto result = Net::GProtocol::OnRecv_A_MAILITEM_RECV(packet, received);
    if (result.isOK()) ShowTaken(received);
    return OrShowFailure(result);
}

RECEIVE(A_MAILITEM_DELETE) {
    auto result = Net::GProtocol::OnRecv_A_MAILITEM_DELETE(packet);
    if (result.isOK()) MailInvenBoxUI::Active();
    return OrShowFailure(result);
}
