#include "cards/club/MyClubInfo.h"
#include "cards/utility/StatUtility.h"
#include "facts/club/BuffManager.h"
#include "facts/club/equipment/TeamOption.h"
#include "facts/decks/TeamDeckUtility.h"
#include "facts/match/TeamInfo.h"
#include "facts/quickmatch/QuickMatchLineup.h"
#include "facts/quickmatch/QuickMatchManagerX.h"
#include "facts/quickmatch/QuickMatchUtility.h"
#include "protocol/packets/MatchRoomPackets.h"
#include "tests/club/Club.h"

namespace {
using MyClub::PlayerStatus;

// A club with a coach, a uniform, a patch, a deck and a trained card, as the player's side.
struct QuickMatchClubTest : WithClub {
    static constexpr int ownClub = 999, someTeam = 3, aWeek = 7 * 86400;

    void SetUp() override {
        WithClub::SetUp();
        ASSERT_TRUE(Found());
        club().ApplyTeamHeadCoach(MyClubHeadCoachKindTBL::GetDatas().back().TID, aWeek);
        Wear(MyClub::EquipType::Uniform, ItemEffectType::Uniform);
        Wear(MyClub::EquipType::Patch, ItemEffectType::UniformPatch);
        TeamDeckManager& decks = BuffManager::Decks();
        decks.SetTargetPlayers(roster().GetMainRosterPlayers());
        deck = decks.slotGroup[1]->recommendItem;
        ASSERT_TRUE(deck);
        decks.slotGroup[1]->Equip(*deck);
        StatUnit trained;
        trained.Set(PlayerDetailStat::B_Impact, 7);
        batter(0)->MyClubAddStat(PlayerStatus::Training, trained);
    }
    static void Wear(MyClub::EquipType type, ItemEffectType effect) {
        auto item = ItemTBL::GetData(effect);
        ItemManager::Inst().AddItem(9000 + +type, item->TID, 1, 0, 0, int(item->itemEffectValue));
        club().TeamOnEquip(type, 9000 + +type);
    }
    static QuickMatch::Team& Prepare() {
        QuickMatch::TeamSetInfo mine{account(), "Kim"}, other{0, "Computer"};
        QuickMatch::Utility::ChooseTeam(mine, ownClub);
        QuickMatch::Utility::ChooseTeam(other, someTeam);
        auto& manager = DataCenter::QuickMatchManagerX::Get();
        manager.DefaultMatchOptions(QuickMatch::Mode::vsCom, mine, other);
        return manager.matchInfo.myTeam;
    }
    static Shared<Match::TeamInfo> Start() {
        EXPECT_TRUE(QuickMatch::Utility::OnGameStart(Match::GameSubMode::Quick_AI, Match::PlayModuleType::SinglePlay));
        return DataCenter::QuickMatchManagerX::Get().matchInfo.matchDataMgr->userTeamInfo();
    }
    // As the match server would, from what it knows of the card.
    static Net::MATCH_PLAYER Tell(PlayerBase& card) {
        Net::MATCH_PLAYER told{.cardUID = card.cardUID,
                               .cardTID = card.cardTID(),
                               .usedStamina = 12,
                               .condition = uint8_t(card.conditionState()),
                               .places = {uint8_t(card.pitcherPosition), uint8_t(card.pitcherIndex),
                                          uint8_t(card.batterPosition), uint8_t(card.batterIndex)}};
        if (!card.myClubInfo) return told;
        told.enhance = uint8_t(card.myClubInfo->enhance.count);
        std::ranges::transform(card.myClubInfo->attribute.lst, told.skillTIDs.begin(), &MyClub::Attribute::tID);
        std::ranges::copy(card.myClubTrainingStatus()->detailStats, told.trainingStats.begin());
        return told;
    }
    static void TellSide(Net::E_NETWORKMATCH_MATCH_ENTER& room, const QuickMatch::Team& side) {
        const auto at = size_t(side.fieldType);
        room.teams[at] = {.accountID = side.accountID,
                          .accountName = side.accountName,
                          .quickTeamTID = side.quickTeamTID,
                          .teamTID = side.teamTID,
                          .uniformTID = side.uniformTID,
                          .starter = 2,
                          .pitchCount = 30};
        for (auto& card : side.roster->GetMainRosterPlayers()) room.players[at].push_back(Tell(*card));
        for (auto& deck : side.teamDeckDatas) room.decks[at].push_back({deck.slotNum, true, deck.teamDeckTID});
        if (!side.isMyClub) return;
        room.teams[at].uniformEffect = club().teamOption->equip.uniform.effectTID();
        room.teams[at].patchEffect = club().teamOption->equip.patch.effectTID();
        room.staff[at] = {{.TID = club().teamOption->headCoach.TID()}};
    }
    // Everything that the match knows of both teams.
    static std::vector<int> Fielded() {
        EXPECT_TRUE(QuickMatch::Utility::OnGameStart(Match::GameSubMode::Quick_User, Match::PlayModuleType::NetPlay));
        const auto& teams = DataCenter::QuickMatchManagerX::Get().matchInfo.matchDataMgr->teamMgr;
        std::vector<int> all;
        for (auto& team : {teams.awayTeam(), teams.homeTeam()}) {
            all.insert(all.end(), {team->teamTID, team->teamUniformTID, team->starter});
            for (auto& card : team->players) {
                const auto ratings = Ratings(*card);
                all.insert(all.end(), {card->cardTID(), card->slotIndex(), +card->position(), int(card->useStamina),
                                       +card->conditionState()});
                all.insert(all.end(), ratings.begin(), ratings.end());
            }
        }
        return all;
    }
    static std::vector<int> Ratings(const PlayerBase& card) {
        std::vector<int> ratings;
        for (int part = 0; part < +PlayerDetailStat::Max; ++part)
            ratings.push_back(card.GetStat(PlayerDetailStat(part)));
        return ratings;
    }
    static void ExpectPlaysAs(const Roster& lineup, const Match::TeamInfo& team) {
        for (auto& card : lineup.GetMainRosterPlayers()) {
            auto playing = team.FindPlayer(card->cardTID());
            ASSERT_TRUE(playing);
            EXPECT_EQ(Ratings(*playing), Ratings(*card)) << card->name();
            EXPECT_EQ(playing->slotIndex(), card->slotIndex());
        }
    }
    // A batter of another club, whom nobody has.
    static Shared<PlayerBase> Stranger(Roster& into) {
        for (auto& design : PlayerTBL::GetDatas())
            if (design.teamGroupTID != club().teamGroupTID && !into.IsDuplicate(design.playerTID) &&
                !into.FindCardByTID(design.cardTID))
                if (auto card = into.BuildToInven(design.cardTID, design.cardTID); card && !card->isPitcher()) {
                    card->MyClubInfoInit();
                    return card;
                }
        return {};
    }

    TeamDeckStorageItem* deck = nullptr;
};
}  // namespace

TEST_F(QuickMatchClubTest, AllThatTheClubAddsCountsOnce) {
    for (auto source : {PlayerStatus::HeadCoach, PlayerStatus::Uniform, PlayerStatus::Patch, PlayerStatus::TeamDeck})
        ASSERT_TRUE(std::ranges::any_of(roster().GetMainRosterPlayers(), [&](auto& card) {
            return Manage::Player::Utility::IsValidAddStat(card->MyClubStatus(source));
        })) << +source;
    Prepare();
    ExpectPlaysAs(roster(), *Start());
}

TEST_F(QuickMatchClubTest, WhoComesInGetsTheBonusesAndADeckThatIsNoLongerMetIsLost) {
    QuickMatch::Team& side = Prepare();
    const auto before = Ratings(*batter(0));
    for (int slot = 0; slot < 14; ++slot) {
        auto out = side.roster->FindCardByLineupIndex(slot, false), in = Stranger(*side.roster);
        ASSERT_TRUE(QuickMatch::SwapPlayer(side, out->cardUID, RosterType::Lineup, in->cardUID, RosterType::Inven));
        EXPECT_TRUE(Manage::Player::Utility::IsValidAddStat(in->myClubUniform()));
        EXPECT_FALSE(Manage::Player::Utility::IsValidAddStat(out->myClubUniform()));
    }
    EXPECT_EQ(side.teamDeckDatas.front().teamDeckTID, 0);
    ExpectPlaysAs(*side.roster, *Start());

    EXPECT_EQ(Ratings(*batter(0)), before);
    EXPECT_EQ(BuffManager::Decks().teamDeckTIDs().front(), deck->TID());
}

TEST_F(QuickMatchClubTest, WhoeverStartsALateMatchIsTired) {
    QuickMatch::Team& side = Prepare();
    side.pitchCount = 60;
    QuickMatch::TireStarters(side);
    auto starter = side.roster->FindCardByLineupIndex(0, true), reliever = side.roster->FindCardByLineupIndex(6, true);
    ASSERT_TRUE(
        QuickMatch::SwapPlayer(side, starter->cardUID, RosterType::Lineup, reliever->cardUID, RosterType::Lineup));
    EXPECT_GT(reliever->useStamina, 0);
    EXPECT_EQ(starter->useStamina, 0);
}

TEST_F(QuickMatchClubTest, BothGamesOfARoomFieldTheSameTeams) {
    constexpr int rival = 777;
    Prepare();
    auto& match = DataCenter::QuickMatchManagerX::Get().matchInfo;
    match.opTeam.accountID = rival;
    Net::E_NETWORKMATCH_MATCH_ENTER room{
        .innings = 4, .stadiumTID = match.stadiumTID, .weatherSetting = 2, .timeSetting = 3};
    TellSide(room, match.myTeam);
    TellSide(room, match.opTeam);
    std::ranges::reverse(room.players[1]);  // its order is the server's

    Hear(room, false);
    EXPECT_TRUE(match.myTeam.isHome());
    const auto hosts = Fielded();
    ExpectPlaysAs(roster(), *match.matchDataMgr->userTeamInfo());

    UserInfo::Inst().account.accountID = rival;
    QuickMatch::TeamSetInfo mine{rival, "Oskar"};
    QuickMatch::Utility::ChooseTeam(mine, someTeam);
    match.Clear();
    match.ApplyTeam(FieldType::Home, mine);
    Hear(room, false);
    EXPECT_FALSE(match.myTeam.isHome());
    EXPECT_EQ(Fielded(), hosts);
}
