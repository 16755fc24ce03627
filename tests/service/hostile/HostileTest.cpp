/*
 * Sends a running service great numbers of requests with drawn contents, and checks that it
 * refuses or serves them without errors, lost cards or sudden wealth. SetUp founds two clubs,
 * makes one of them rich and enters it in as many modes as it can, so that requests find something
 * to act on. LookAround collects numbers from the store that mean something to the service,
 * AnyBody or RandomFields build bodies from them, and Send delivers these and returns the answer's
 * code. One test sends raw bytes to every handler found, the other well-formed requests from the
 * list of kinds, and both end in ExpectNothingLost.
 */
#include "cards/tables/PlayerTBL.h"
#include "facts/ladder/MyClubPlacementMatchTeamTBL.h"
#include "protocol/packets/AchievementPackets.h"
#include "protocol/packets/AdvertisingPackets.h"
#include "protocol/packets/AllStarPackets.h"
#include "protocol/packets/AuctionPackets.h"
#include "protocol/packets/CardPackets.h"
#include "protocol/packets/ChallengePackets.h"
#include "protocol/packets/ChampionshipPackets.h"
#include "protocol/packets/DerbyPackets.h"
#include "protocol/packets/FriendPackets.h"
#include "protocol/packets/InventoryPackets.h"
#include "protocol/packets/ItemExchangePackets.h"
#include "protocol/packets/LadderMatchPackets.h"
#include "protocol/packets/LineupPackets.h"
#include "protocol/packets/LookPackets.h"
#include "protocol/packets/MailPackets.h"
#include "protocol/packets/MasteryPackets.h"
#include "protocol/packets/MissionPackets.h"
#include "protocol/packets/NamePackets.h"
#include "protocol/packets/OfficialPackets.h"
#include "protocol/packets/OnePickPackets.h"
#include "protocol/packets/PlacementPackets.h"
#include "protocol/packets/PlayMissionPackets.h"
#include "protocol/packets/PostSeasonPackets.h"
#include "protocol/packets/QuickMatchPackets.h"
#include "protocol/packets/RecruitPackets.h"
#include "protocol/packets/SeasonMatchPackets.h"
#include "protocol/packets/ShopPackets.h"
#include "protocol/packets/StaffPackets.h"
#include "protocol/packets/TeamDeckPackets.h"
#include "protocol/packets/TodayPackets.h"
#include "protocol/packets/TournamentPackets.h"
#include "runtime/base/Clock.h"
#include "runtime/base/Log.h"
#include "service/championship/Hall.h"
#include "service/neighbours/Neighbours.h"
#include "service/server/Day.h"
#include "service/shop/ShopGoodsTBL.h"
#include "service/today/League.h"
#include "service/today/OnePick.h"
#include "tests/club/season/Season.h"
#include "tests/net/BytesOf.h"
#include "tests/service/Client.h"
#include "tests/service/Notes.h"
#include "tests/service/hostile/RandomFields.h"

using namespace Net;

namespace {
// A request that is tried with fields that could fit.
struct Kind {
    // Requests go to two servers, and the id alone doesn't tell Send which connection to take.
    SERVER_TYPE server;
    uint16_t id;
    // Makes a new body at each call, as the numbers that could fit change with what he owns.
    Bytes (*draw)(RandomFields& fields);
};
// Expands to one Kind for each request type. The lambda captures nothing, so it converts to the
// plain function pointer in Kind, while the request's type stays fixed inside it.
template <class... Request>
std::vector<Kind> KindsOf() {
    return {{ServerOf(Request::id), Request::id, [](RandomFields& fields) {
                 Request request;
                 fields(request);
                 return BytesOf(request);
             }}...};
}
// All that change something.
const std::vector<Kind> kinds = KindsOf<
    N_MISSION_INGAME_LIST, N_MISSION_INGAME_REWARD, N_QUICKMATCH_AI_MATCH_START, N_RANKBREAKER_MATCH_TURNEND,
    N_SEASON_HIGHLIGHT_INGAME_SKIPPED, N_SEASON_INGAME_TURNEND, N_SEASON_MATCH_END, N_VERSUS_HIGHLIGHT_INGAME_SKIPPED,
    N_VERSUS_HIGHLIGHT_INGAME_TURNEND, R_ACCOUNT_CHANGE_NAME, R_ACCOUNT_EQUIP_EMBLEM, R_ACCOUNT_EQUIP_SKIN,
    R_ACCOUNT_MASTERY_LEVELUP, R_ACCOUNT_MASTERY_PAGE_RESET, R_ADVERTISEMENT_REWARD, R_AUCTION_BID, R_AUCTION_BUYOUT,
    R_AUCTION_FAVORITE_PLAYER_ADD, R_AUCTION_RECV_BIDDER, R_AUCTION_RECV_SELLER, R_AUCTION_REGIST,
    R_AUCTION_REGIST_CANCEL, R_AUCTION_SEARCH, R_CHAMP_CREATE, R_CHAMP_INFO, R_CHAMP_INVITE, R_CHAMP_JOIN,
    R_CHAMP_JOIN_CANCEL, R_CHAMP_LINEUP_SWAP, R_CHAMP_MATCH_START, R_CHAMP_OFFICIAL_JOIN, R_CHAMP_PRELIMINARY_Q_JOIN,
    R_CHAMP_PRELIMINARY_RESULT, R_CHAMP_QUIT, R_CHAMP_STARTTIME_REDUCTION, R_CHAMP_TOURNAMENT_REWARD,
    R_FRIEND_GIFT_RECV_REWARD, R_FRIEND_GIFT_SEND, R_FRIEND_REMOVE, R_FRIEND_REQUEST_RECV_CONFIRM,
    R_FRIEND_REQUEST_SEND, R_INVENTORY_ITEM_DELETE, R_INVENTORY_ITEM_USE_CARDPACK, R_INVENTORY_ITEM_USE_EXP,
    R_INVENTORY_ITEM_USE_MONEYPACK, R_INVENTORY_ITEM_USE_PACKAGE, R_INVENTORY_ITEM_USE_RANDOMPACK, R_MAILITEM_DELETE,
    R_MAILITEM_RECV, R_MISSION_ACHIEVEMENT_REWARD, R_MISSION_GROW_REWARD, R_MISSION_INGAME_UPDATE,
    R_MISSION_REPEATED_RECV_REWARD, R_MISSION_REPEATED_RESET, R_MYCLUB_CARD_CHANGE_SKILLPOINT,
    R_MYCLUB_CARD_CHANGE_TRAINING, R_MYCLUB_CARD_CONDITION_RECOVERY, R_MYCLUB_CARD_ENHANCE, R_MYCLUB_CARD_EXPUP,
    R_MYCLUB_CARD_LOCK, R_MYCLUB_CARD_SKILL_LEVELUP, R_MYCLUB_CARD_TRAINING, R_MYCLUB_CARD_TRAINING_RESET,
    R_MYCLUB_CARD_UPGRADE, R_MYCLUB_COMBINATE, R_MYCLUB_COMBINATE_RECRUIT, R_MYCLUB_COMBINATE_RETRY,
    R_MYCLUB_FARM_COACH_RECRUIT, R_MYCLUB_FARM_EXTEND, R_MYCLUB_FARM_REGIST, R_MYCLUB_FARM_REGIST_CANCEL,
    R_MYCLUB_HEADCOACH_RECRUIT, R_MYCLUB_HEADCOACH_RECRUIT_DECIDE, R_MYCLUB_HEADCOACH_RENEWAL,
    R_MYCLUB_INVENTORY_EXTEND, R_MYCLUB_LINEUP_AUTOSETTING, R_MYCLUB_LINEUP_REGIST_FROM_FARM,
    R_MYCLUB_LINEUP_REGIST_FROM_INVEN, R_MYCLUB_LINEUP_SWAP, R_MYCLUB_PATCH_EQUIP, R_MYCLUB_SCOUT_INFO,
    R_MYCLUB_SCOUT_RECRUIT, R_MYCLUB_SCOUT_SLOTEXTEND, R_MYCLUB_TEAMDECK_EQUIP, R_MYCLUB_TEAMDECK_SLOT_EXTEND,
    R_MYCLUB_UNIFORM_EQUIP, R_QUICKMATCH_AI_MATCH_END, R_QUICKMATCH_RANDOM_Q_JOIN, R_RANKBREAKER_CLEAR,
    R_RANKBREAKER_END, R_RANKBREAKER_START, R_SEASON_ALLSTAR_START, R_SEASON_DESTROY, R_SEASON_HRDERBY_INFO,
    R_SEASON_HRDERBY_RESULT, R_SEASON_INGAME_PLAYER_CHANGE, R_SEASON_MATCH_END, R_SEASON_MATCH_START,
    R_SEASON_POSTSEASON_MATCH_END, R_SEASON_POSTSEASON_SIMULATION, R_SEASON_REWARD, R_SEASON_START, R_SHOP_BUY,
    R_TODAY_LIVE_ONE_PICK_PLAYER_CHOICE, R_TODAY_LIVE_PREDICT_TEAM_CHOICE, R_VERSUS_ACTION_INFO, R_VERSUS_ACTION_Q_JOIN,
    R_VERSUS_HIGHLIGHT_INFO, R_VERSUS_HIGHLIGHT_MATCH_END, R_VERSUS_HIGHLIGHT_Q_JOIN, R_VERSUS_PLACEMENT_MATCH_END,
    R_VERSUS_PLACEMENT_MATCH_START, R_VERSUS_Q_CANCEL, R_ITEM_EXCHANGE_DEAL>();

// Somebody who has all that can be lost or won, and a client of his own making.
struct Hostile : WithSeason {
    using Possessions = std::vector<std::tuple<std::string, int64_t, int64_t>>;

    void SetUp() override {
        // The clock is set before the service starts, so that everything it creates is dated from
        // the same noon and later moves only as the test wants.
        Clock::DriveByFrames(DateTime::Of(2026, 5, 12, 12, 0));
        WithSeason::SetUp();
        halls = server->Listen(SERVER_TYPE::CHAMPSERVER);
        store.Run(notesTable);  // other tests' requests are known here too
        ASSERT_TRUE(Found(1, "mia"));
        neighbour = account();
        // The game's own connection serves to found his club, and is released again before he
        // talks to the service through clients. Forget comes first, or the game would still hold
        // the neighbour's club.
        net.Initialize();
        Forget();
        ASSERT_TRUE(Found());
        me = account();
        team = club().teamTID;
        net.Release();

        GetRich();
        TakePart();
        // A refusal here would leave a mode empty, and the later requests for it would be turned
        // away early without trying much. The set names each request that was refused, with its
        // code.
        EXPECT_EQ(fruitless, std::set<std::string>()) << "he is everywhere";
        // Taken after TakePart, so that its own dealings don't count as a change to the neighbour.
        hers = PossessionsOf(neighbour);
        // Errors logged while setting up are left out; the tests compare with this number.
        errors = Log::errorCount();
    }

    void GetRich() {
        for (auto type : {MoneyType::Gold, MoneyType::Cash, MoneyType::MyClubTP, MoneyType::MyClubSP})
            SetMoney(type, 1'000'000);
        std::set<ItemEffectType> given;
        // One item for each effect type that isn't a kind of money. The insertion stands first in
        // the condition, so the first item of a type settles that type, whether it is given or
        // not.
        for (auto& item : ItemTBL::GetDatas())
            if (given.insert(item.itemEffectType).second &&
                ItemTBL::GetMoneyType(item.itemEffectType) == MoneyType::Max)
                GiveItem(item.TID, 300);
        store.Run("UPDATE account SET exp = 20000 WHERE id = ?", me);  // every mode is open
        store.Run("INSERT INTO friendship (account, friend) VALUES (?1, ?2), (?2, ?1)", me, neighbour);
    }

    // Sends a request that ought to succeed. A refusal is noted, not failed: SetUp checks the
    // notes, while later calls of TakePart may well be refused because he is in already.
    void Want(const auto& request) {
        constexpr auto type = ServerOf(request.id);
        const auto code = Send(type, request.id, BytesOf(request));
        if (+code >= firstError) fruitless.insert(PacketName(type, request.id) + " " + NameOf(code));
    }
    // In whatever he isn't in yet.
    void TakePart() {
        auto designs = PlayerTBL::GetDatas();
        // Runs on each call, so unlocked cards left from earlier turns don't fill his inventory in
        // the long test.
        store.Run("DELETE FROM card WHERE account = ? AND list = 0 AND NOT isLock", me);  // he has room for others
        std::vector<int> spare;
        // Three of the five go into the combination and the last two to the auction, one for each
        // sellType: spare[3] for 0 and spare[4] for 1.
        for (int i = 0; i < 5; ++i) spare.push_back(Give(designs[size_t(chance.Int(0, int(designs.size())))].cardTID));
        Want(Net::R_MYCLUB_COMBINATE{{spare[0], spare[1], spare[2]}});
        for (uint8_t sellType : {0, 1}) Want(Net::R_AUCTION_REGIST{spare[3u + sellType], 50'000, 3, sellType});
        // Finds at most one open sale of somebody else on which he hasn't bid yet, so repeated
        // calls spread his bids. When there is none, he doesn't bid.
        for (auto [tradeNo, price] : store.Rows<int64_t, int64_t>(
                 "SELECT tradeNo, price FROM listing WHERE sellType = 0 AND closed = 0 AND opens < unixepoch()"
                 " AND seller <> ?1 AND tradeNo NOT IN (SELECT tradeNo FROM bid WHERE account = ?1) LIMIT 1",
                 me))
            Want(Net::R_AUCTION_BID{tradeNo, price + 10});

        Want(Net::R_SEASON_START{.level = 1, .userTeamTID = team});
        Want(Net::R_SEASON_MATCH_START{1});
        for (auto ladder : {MyClub::LadderType::Action, MyClub::LadderType::Highlight}) FindPlace(uint8_t(ladder));
        Want(Net::R_VERSUS_HIGHLIGHT_Q_JOIN{.retryCount = 1});
        Want(Net::R_CHAMP_CREATE{.roomName = "Sunday Cup",
                                 .inningTID = 1,
                                 .entryTID = 1,
                                 .costTID = 2,
                                 .playerTypeTID = 1,
                                 .teamTID = 202001});
        Want(Net::R_RANKBREAKER_LIST());
        // Without a ranker for today there is nobody to challenge, and the request is left out.
        if (auto ranker = store.Value<int>("SELECT uid FROM breakerRanker WHERE day = ?", Service::Day::Today()))
            Want(Net::R_RANKBREAKER_START{*ranker});
        for (auto& game : Service::League::GamesOfTheDay(Service::Day::Now()))
            Want(Net::R_TODAY_LIVE_PREDICT_TEAM_CHOICE{{{{game.key, game.number, game.home()}}}});
        // Returns within the first round: he chooses the first player, and nothing happens on a
        // day without any.
        for (auto& [star, popularity] : Service::OnePick::PlayersOf(Service::Day::Today()))
            return Want(Net::R_TODAY_LIVE_ONE_PICK_PLAYER_CHOICE{star});
    }
    void FindPlace(uint8_t ladder) {
        // A row for this ladder means that he has his place, so the five matches are played once
        // and later calls cost one query.
        if (store.Value<int>("SELECT 1 FROM ladderSeason WHERE ladder = ? AND account = ?", ladder, me)) return;
        // The match number also picks the opponent: the first team that the table lists for that
        // match.
        for (int match = 1; match <= 5; ++match) {
            Want(Net::R_VERSUS_PLACEMENT_MATCH_START{{ladder}});
            PlayAWhile();
            Want(Net::R_VERSUS_PLACEMENT_MATCH_END{ladder, 1, MyClubPlacementMatchTeamTBL::GetDatas(match)[0].teamTID,
                                                   1, 5});
        }
    }
    // Each match that he plays is one turn from its end.
    void PlayOn() {
        // Takes any kind of report by value and sets it to the second half of the ninth inning
        // with three outs. The three reports are of different types that share these fields.
        auto end = [](auto report) {
            report.inning = 9;
            report.inningType = 1;
            report.count.outs = 3;
            return report;
        };
        // He may not be in such a match at the moment. Want then merely notes the refusal, and the
        // other reports are still sent.
        auto ladder = end(Net::N_VERSUS_HIGHLIGHT_INGAME_SKIPPED());
        ladder.inningScores[0][0] = 1;
        Want(ladder);
        auto season = end(Net::N_SEASON_HIGHLIGHT_INGAME_SKIPPED());
        season.inningScores[0][0] = 1;
        Want(season);
        auto challenge = end(Net::N_RANKBREAKER_MATCH_TURNEND());
        challenge.inningScore = 2;
        Want(challenge);
        PlayAWhile();
    }

    // Mostly numbers that mean something somewhere: as bytes, or as whole words.
    Bytes AnyBody() {
        Bytes body;
        // Ends with 600 to 603 bytes, since the last number may be four bytes wide.
        while (body.size() < 600) {
            auto& kind = numbers[size_t(chance.Int(0, int(numbers.size())))];
            // Half of the numbers are 0 to 3, which suit counts, flags and small types. If the
            // kind has entries, four in ten come from it and one in ten is any number at all; an
            // empty kind always gives a small one, as there is no index to draw.
            const int64_t number = chance.Chance(0.5f) || kind.empty() ? chance.Int(0, 4)
                                   : chance.Chance(0.8f)               ? kind[size_t(chance.Int(0, int(kind.size())))]
                                                                       : int(chance.Next());
            const int width = chance.Chance(0.3f) ? 1 : 4;
            // Lowest byte first: 1'000'001 becomes 41 42 0F 00 in hexadecimal, or just 41 at a
            // width of one. The cast to unsigned gives negative numbers their usual bytes, so -1
            // becomes four times FF.
            for (int byte = 0; byte < width; ++byte) body.push_back(uint8_t(uint64_t(number) >> (8 * byte)));
        }
        return body;
    }
    // Reads everything anew, since requests and time change what exists. Each query fills a kind
    // of its own, even when it finds nothing, so the kinds keep their order. The second test
    // relies on that when it remembers a kind by its index.
    void LookAround() {
        // Limits and edges of common types, one more than the money that GetRich gives, and the
        // ids of both accounts.
        numbers = {{0, 1, 2, 255, -1, INT_MAX, INT_MIN, 1'000'001, 4711, 100, 202001, me, neighbour}};
        for (auto sql :
             {"SELECT uid FROM card WHERE account = ? AND list = 0", "SELECT uid FROM card WHERE account = ? AND list",
              "SELECT tid FROM card WHERE account = ?", "SELECT uid FROM item WHERE account = ?",
              "SELECT uid FROM letter WHERE account = ?", "SELECT tradeNo FROM listing WHERE seller = ?",
              "SELECT tradeNo FROM bid WHERE account = ?", "SELECT price FROM listing WHERE closed = 0 AND seller <> ?",
              "SELECT tradeNo FROM listing WHERE closed = 0 AND seller <> ?",
              "SELECT cup FROM cupMember WHERE account <> ?", "SELECT uid FROM breakerRanker WHERE account <> ?",
              "SELECT id FROM account WHERE id <> ? LIMIT 9"}) {
            // The reference holds until the next emplace_back, which may move the vectors. It
            // isn't used beyond this round.
            auto& kind = numbers.emplace_back();
            for (auto [number] : store.Rows<int64_t>(sql, me)) kind.push_back(number);
        }
        auto& goods = numbers.emplace_back();
        for (auto& each : Service::ShopGoodsTBL::GetDatas()) goods.push_back(each.shopUID);
    }

    Client& To(SERVER_TYPE type) {
        // A reference into a map stays good when other entries are added, as the nested call for
        // the game server below may do.
        auto& connection = clients[type];
        // The service may hang up on a bad request. The next request then gets a new connection
        // and enters again.
        if (connection && connection->isOpen()) return *connection;
        connection.emplace(type == SERVER_TYPE::GSERVER ? port : halls, server->client);
        if (type == SERVER_TYPE::GSERVER) {
            connection->Send(::Enter{me});
            connection->Next(&*server);
        } else {
            // The hall wants a secret that goes with his stay on the game server, so he has to be
            // connected there first.
            To(SERVER_TYPE::GSERVER);
            const int seat = server->The<Service::Cups::Hall>().SecretOf(me);
            connection->Send(Net::R_USER_JOIN_CHAMP{{.deviceID = "kim"}, seat});
            connection->Next(&*server);
        }
        return *connection;
    }
    // The code of the answer to it; success when it has none, or when the service hangs up.
    ReturnCode Send(SERVER_TYPE type, uint16_t request, const Bytes& body) {
        Client& client = To(type);
        client.SendPacket(request, body);
        const auto answer = AnswerOf(type, request);
        for (int steps = 0; steps < 20 && client.isOpen(); ++steps) {
            server->Serve(0);
            while (auto packet = client.Take())
                if (packet->id == answer) return ReturnCode(PacketRead(packet->body).ReadUInt16());
            // For a request without an answer three rounds are enough: steps 0, 1 and 2.
            if (!answer && steps > 1) break;
        }
        return ReturnCode::S_SUCCESS;
    }
    // Sales end, cups go on and days begin.
    void Pass(int seconds) {
        Clock::MoveDate(TimeSpan::FromSeconds(seconds));
        // The service's own count of seconds goes on by two however far the date moves.
        server->skippedSeconds += 2;
        server->Serve(0);
    }

    // Sorted by kind and number, so that two lists can be compared as they are. A card counts with
    // its tid too, so a change of its design shows even if the uid stays.
    Possessions PossessionsOf(int account) {
        return store.Rows<std::string, int64_t, int64_t>(
            "SELECT 'money', type, amount FROM wallet WHERE account = ?1"
            " UNION ALL SELECT 'item', uid, count FROM item WHERE account = ?1"
            " UNION ALL SELECT 'card', uid, tid FROM card WHERE account = ?1 ORDER BY 1, 2",
            account);
    }
    // Gold that he has, that waits for him, or that is held for his bids.
    int64_t Gold() {
        return *store.Value<int64_t>(
            "SELECT (SELECT total(amount) FROM wallet WHERE type = 0 AND account = ?1) +"
            " (SELECT total(count) FROM letter WHERE item = 1 AND account = ?1) +"
            " (SELECT total(bid.price) FROM bid JOIN listing USING (tradeNo) WHERE account = ?1 AND NOT bid.isTaken AND"
            " buyer <> ?1) + (SELECT total(soldFor) FROM listing WHERE seller = ?1 AND NOT isTaken)",
            me);
    }
    void ExpectNothingLost() {
        EXPECT_EQ(Log::errorCount(), errors);
        EXPECT_EQ(store.Value<std::string>("PRAGMA integrity_check"), "ok");
        // Cards of account 0 are between owners. UNION ALL keeps duplicates, so a card held by two
        // letters, or by a listing and a letter, appears twice on the right and the lists differ.
        EXPECT_EQ(store.Rows<int>("SELECT uid FROM card WHERE account = 0 ORDER BY uid"),
                  store.Rows<int>("SELECT card FROM listing WHERE card > 0 UNION ALL"
                                  " SELECT cardUID FROM letter WHERE cardUID > 0 ORDER BY 1"))
            << "each card is in a club, or with one listing or letter";
        // The least value is enough: one negative number anywhere in the column shows in it.
        for (auto sql :
             {"SELECT min(count) FROM letter", "SELECT min(price) FROM bid", "SELECT min(soldFor) FROM listing",
              "SELECT min(prize) FROM cupMember", "SELECT min(points) FROM ladderSeason"})
            EXPECT_GE(store.Value<int64_t>(sql), 0) << sql;
        EXPECT_EQ(PossessionsOf(neighbour), hers) << "somebody else has lost or won by it";
        // His connections end before the game's own one returns. Reload then has to build the club
        // from what the store holds after all the requests.
        clients.clear();
        net.Initialize();
        EXPECT_TRUE(Reload()) << "his club is whole";
    }

    Random chance{7u + uint32_t(testing::UnitTest::GetInstance()->random_seed()), "hostile"};  // others when shuffled
    RandomFields::Numbers numbers;
    int me = 0, neighbour = 0, team = 0, errors = 0;
    Possessions hers;
    uint16_t halls = 0;
    // Optional, so that To can put a new connection in the place of a closed one.
    std::map<SERVER_TYPE, std::optional<Client>> clients;
    std::set<std::string> fruitless;  // what he was refused
};
}  // namespace

// Whatever he asks for, he is refused with a reason or gets what he may have.
TEST_F(Hostile, NoRequestBreaksTheService) {
    // Covers the whole range of ids, handlers that aren't in the list of kinds included.
    for (auto type : {SERVER_TYPE::GSERVER, SERVER_TYPE::CHAMPSERVER})
        for (int id = 1; id <= UINT16_MAX; ++id) {
            // An int counts here because a uint16_t would wrap from 65535 to 0 and the loop would
            // never end.
            if (!Service::Handler::Find(type, uint16_t(id))) continue;
            LookAround();
            // The numbers aren't read again between these tries, so later ones may name things
            // that an earlier one has used up or deleted.
            for (int tries = 0; tries < 15; ++tries)
                ASSERT_LT(Send(type, uint16_t(id), AnyBody()), ReturnCode::E_SYSTEM_ERROR)
                    << PacketName(type, uint16_t(id));
            // Up to ten minutes go by between two kinds of request, so sales and cups change under
            // him as well.
            Pass(chance.Int(0, 600));
        }
    ExpectNothingLost();
}

// Numbers that have brought success are tried again, so that he gets far.
TEST_F(Hostile, NobodyGrowsRichByOneRequest) {
    constexpr int64_t most = 2'000'000;  // what a hundred of the best packs bring
    // For each request id, the index of the kind of number with which it last succeeded.
    std::map<uint16_t, size_t> fitting;
    for (int turn = 0; turn < 2000 && !HasFailure(); ++turn) {
        // He joins what he can on turns 0, 20, 40 and so on, and brings his matches to an end ten
        // turns after each. Between the two, requests meet matches that are under way.
        if (turn % 20 == 0) TakePart();
        if (turn % 20 == 10) PlayOn();
        LookAround();
        auto& kind = kinds[size_t(chance.Int(0, int(kinds.size())))];
        SCOPED_TRACE(PacketName(kind.server, kind.id));
        const auto fits = fitting.find(kind.id);
        // Three times in ten a known request still gets a kind drawn at random, so it doesn't keep
        // to the first one that worked.
        const bool isKnown = fits != fitting.end() && chance.Chance(0.7f);
        const size_t usual = isKnown ? fits->second : size_t(chance.Int(0, int(numbers.size())));
        RandomFields fields(chance, numbers, usual);

        // Measured right around the request. Time passes only after the check, so that a sale
        // ending meanwhile isn't taken for the gain of this request.
        const int64_t before = Gold();
        const auto code = Send(kind.server, kind.id, kind.draw(fields));
        // Refusals from firstError up to E_SYSTEM_ERROR are fine here, but they don't enter
        // fitting below.
        EXPECT_LT(code, ReturnCode::E_SYSTEM_ERROR);
        EXPECT_EQ(Log::errorCount(), errors);
        EXPECT_LE(Gold() - before, most);
        if (+code < firstError) fitting[kind.id] = usual;
        // On average 0.1 * 600 + 0.9 * 5 = 64.5 seconds a turn, so 2000 turns take about 36 hours
        // and run past midnight, from a start at noon.
        Pass(chance.Chance(0.1f) ? 600 : 5);
    }
    ExpectNothingLost();
}
