#include "match/flow/GameKeeper.h"

#include "facts/match/DataManager.h"
#include "facts/match/GameSituation.h"
#include "match/data/Team.h"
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

// A duel of the derby is told only by its result.
bool GameKeeper::Keeps(const DataManager& match) {
    using enum GameMode;
    const GameMode mode = match.gameMode;
    return (mode == MyClub || mode == League || mode == Challenge) && !match.gameContents.isMyClubPreMatch &&
           !match.hrDerby;
}

GameKeeper::GameKeeper(const GameManager& gameMgr)
    : awayTeamData(gameMgr.awayTeam->userCode), homeTeamData(gameMgr.homeTeam->userCode), gameMgr(gameMgr) {}

void GameKeeper::Reset() {
    awayTeamData.Reset();
    homeTeamData.Reset();
    ResetSimul();
}

void GameKeeper::ResetSimul() { situationIndex = gameMgr.gameSituation->count(); }

const TeamKeepData& GameKeeper::userTeamData() const {
    return gameMgr.homeTeam->isMyTeam() ? homeTeamData : awayTeamData;
}

std::span<const GameSituationInfo> GameKeeper::situations() const {
    const GameSituation& story = *gameMgr.gameSituation;
    return std::span(story.lstInfo).subspan(size_t(std::min(situationIndex, story.count())));
}

TeamKeepData* GameKeeper::GetTeam(int userID) {
    return awayTeamData.userID == userID ? &awayTeamData : homeTeamData.userID == userID ? &homeTeamData : nullptr;
}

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
Net::Result GameKeeper::OnSend_INGAME_GAMEEND() { return SendIfLinked(linkedSenders.onSendGameEnd); }

Net::Result GameKeeper::OnSend_INGAME_INNING_CHANGE() {
    const auto& send = linkedSenders.onSendInningChange;
    Net::Result result = send ? send() : Net::Result::Failed();
    if (!Instance::gameMgr->isHighlightGame()) isPauseInningChange = result.isOK();
    return result;
}

Net::Result GameKeeper::OnSend_INGAME_PLAYER_CHANGE(FieldType fieldType, std::span<const ChangeData> changeList) {
    return SendIfLinked(linkedSenders.onSendPlayerChange, fieldType, changeList);
}

Net::Result GameKeeper::TellPlayerChange(FieldType fieldType, std::span<const ChangeData> made) {
    return SendIfLinked(linkedSenders.onTellPlayerChange, fieldType, made);
}

Net::Result GameKeeper::OnRecv_INGAME_PLAYER_CHANGE(PacketRead& packet) {
    return linkedSenders.onRecvPlayerChange ? linkedSenders.onRecvPlayerChange(packet) : Net::Result::OK();
}

Net::Result GameKeeper::OnRecv_INGAME_INNING_CHANGE(PacketRead& packet) {
    return linkedSenders.onRecvInningChange ? linkedSenders.onRecvInningChange(packet) : Net::Result::OK();
}

Net::Result GameKeeper::OnSend_INGAME_PLAYTYPE(PlayType type) {
    return SendIfLinked(linkedSenders.onSendPlayType, type);
}
}  // namespace Match
