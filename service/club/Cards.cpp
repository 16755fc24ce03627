#include "service/club/Cards.h"

#include "cards/tables/PlayerTBL.h"
#include "service/server/Handler.h"

namespace Service::Cards {
static const Schema cards(
    "cards",
    {"CREATE TABLE IF NOT EXISTS club (account INTEGER PRIMARY KEY, team INTEGER NOT NULL, cardMax INTEGER NOT NULL);"
     "CREATE TABLE IF NOT EXISTS card (uid INTEGER PRIMARY KEY AUTOINCREMENT, account INTEGER NOT NULL,"
     " tid INTEGER NOT NULL, isTradeable INTEGER NOT NULL, created INTEGER NOT NULL DEFAULT (unixepoch()));"
     "CREATE INDEX IF NOT EXISTS cardsOfAccount ON card (account)"});

bool hasClub(Session& player) {
    return player.store().Value<int>("SELECT 1 FROM club WHERE account = ?", player.account).has_value();
}

int Room(Session& player) {
    auto room = player.store().Value<int>(
        "SELECT cardMax - (SELECT count(*) FROM card WHERE account = club.account) FROM club WHERE account = ?",
        player.account);
    if (!room) throw Refusal{E_ITEM_NOT_CREATED_MYCLUB};
    return std::max(0, *room);
}

Net::NEW_CARD Add(Session& player, int cardTID, bool isTradeable) {
    player.store().Run("INSERT INTO card (account, tid, isTradeable) VALUES (?, ?, ?)", player.account, cardTID,
                       isTradeable);
    return {.cardUID = int(player.store().lastId()),
            .cardTID = cardTID,
            .conditionTID = PlayerTBL::GetData(cardTID)->conditionTID,
            .isTradeable = isTradeable};
}
}  // namespace Service::Cards
