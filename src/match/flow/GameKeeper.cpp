#include "match/flow/GameKeeper.h"

#include "match/flow/GameManager.h"
#include "match/flow/Instance.h"

namespace Match {
namespace {
GameKeeper::Senders linkedSenders;

template <class Sender, class... Args>
Net::Result SendIfLinked(const Sender& sender, Args... args) {
    return sender ? sender(args...) : Net::Result::OK();
}
}  // namespace

GameKeeper::Senders& GameKeeper::SendersOf(Kind kind) {
    static std::array<Senders, +Kind::Max> all;
    return all[+kind];
}

void GameKeeper::Link(Kind kind) { linkedSenders = SendersOf(kind); }

void GameKeeper::Clear() {
    linkedSenders = {};
    isPauseInningChange = false;
}

Net::Result GameKeeper::OnSend_INGAME_TURNEND() { return SendIfLinked(linkedSenders.onSendTurnEnd); }

Net::Result GameKeeper::OnSend_INGAME_INNING_CHANGE() {
    const auto& send = linkedSenders.onSendInningChange;
    Net::Result result = send ? send() : Net::Result::Failed();
    if (!Instance::gameMgr->isHighlightGame()) isPauseInningChange = result.isOK();
    return result;
}

Net::Result GameKeeper::OnSend_INGAME_PLAYER_CHANGE(FieldType fieldType, std::span<const ChangeData> changeList) {
    return SendIfLinked(linkedSenders.onSendPlayerChange, fieldType, changeList);
}

Net::Result GameKeeper::OnSend_INGAME_PLAYTYPE(PlayType type) {
    return SendIfLinked(linkedSenders.onSendPlayType, type);
}
}  // namespace Match
