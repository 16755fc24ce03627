#pragma once
#include "facts/club/MyClubManager.h"
#include "net/Request.h"
#include "protocol/club/Club.h"
#include "protocol/packets/LineupPackets.h"
#include "tests/protocol/Player.h"

// A player with a club. What a test gives him goes into the service's store; Reload shows it to his game.
struct WithClub : WithPlayer {
    // Logs in and founds it.
    bool Found(int teamGroupTID = 1, const std::string& who = "kim") {
        if (!Enter(who)) return false;
        Net::GProtocol::OnSend_R_MYCLUB_CREATE(teamGroupTID);
        return Answered(Net::A_MYCLUB_CREATE::id) && Reload(who);
    }
    // Starts the game anew.
    bool Reload(const std::string& who = "kim") {
        net.Initialize();
        Forget();
        return Enter(who);
    }

    // The answer to a request; `code` is how it began.
    template <class Answer, class Request>
    Answer Ask(const Request& request) {
        Answer answer;
        claimed[Answer::id] = [&](PacketRead& packet) { return Net::Answer(packet, answer); };
        Net::Request(request);
        code = Code(Answer::id);
        claimed.erase(Answer::id);
        return answer;
    }
    Net::ReturnCode code{};

    // A card of that design in the inventory, without skills. Gives its UID.
    int Give(int cardTID) {
        store.Run("INSERT INTO card (account, tid, isTradeable) VALUES (?, ?, 1)", account(), cardTID);
        return int(store.lastId());
    }
    int GiveItem(int itemTID, int count) {
        store.Run("INSERT INTO item (account, tid, count) VALUES (?, ?, ?)", account(), itemTID, count);
        return int(store.lastId());
    }
    void SetMoney(MoneyType type, int64_t amount) {
        store.Run("INSERT OR REPLACE INTO wallet (account, type, sub, amount) VALUES (?, ?, 0, ?)", account(), +type,
                  amount);
    }

    static int account() { return UserInfo::Inst().accountID(); }
    static int64_t money(MoneyType type) { return UserInfo::Inst().accountMoney.GetValue(type); }
    static MyClubManager& club() { return *DataCenter::Inst::myClubMgr; }
    static Roster& roster() { return *club().roster; }
    static Shared<PlayerBase> batter(int slot) { return roster().FindCardByLineupIndex(slot, false); }
    static Shared<PlayerBase> pitcher(int slot) { return roster().FindCardByLineupIndex(slot, true); }
};
