/*
 * Tests the work on single cards: what a request costs, what it changes and which code a refusal
 * carries. CardWork sends requests from balances that all start at plenty and compares the outcome
 * with the tables and with the amounts the club's own utilities show. Whatever a test sets up
 * behind the game's back has to be followed by Reload() before the next request. CardOdds sends
 * nothing in its tests but draws from Service::Rolls many times and compares the frequencies with
 * the percentages shown.
 */
#include "cards/growth/EnhanceTables.h"
#include "cards/growth/MyClubPlayerSkillListTBL.h"
#include "cards/growth/MyClubTutoringTBL.h"
#include "cards/growth/TrainingTables.h"
#include "cards/growth/UpgradeTables.h"
#include "cards/tables/PlayerMyClubTBL.h"
#include "facts/club/PromoteUtility.h"
#include "net/Request.h"
#include "protocol/club/Cards.h"
#include "protocol/club/Lineup.h"
#include "protocol/packets/CardPackets.h"
#include "protocol/packets/NoticePackets.h"
#include "runtime/base/Clock.h"
#include "service/club/Rolls.h"
#include "tests/club/service/Ledger.h"

using namespace Net::GProtocol;
using namespace Net;
using enum Net::ReturnCode;

namespace {
constexpr int conditionItem = 11, resetItem = 12, protectionItem = 13;
constexpr int64_t plenty = 1'000'000;

struct CardWork : WithLedger {
    void SetUp() override {
        WithLedger::SetUp();
        ASSERT_TRUE(Found());
        for (auto type : {MoneyType::Gold, MoneyType::Cash, MoneyType::MyClubTP, MoneyType::MyClubSP})
            SetMoney(type, plenty);
        ASSERT_TRUE(Reload());
    }
    static Shared<PlayerBase> card(int uid) { return roster().FindCard(uid); }
    // Turns negative when a test earns: a balance of 1,000,250 gives -250. The test of cards that
    // are given up therefore reads it with a minus sign.
    static int64_t spent(MoneyType type) { return plenty - money(type); }
    // A failed ASSERT leaves only this method, not the test. Loops that wait for some outcome wrap
    // the call in ASSERT_NO_FATAL_FAILURE, as otherwise a refusal could keep them running for
    // ever.
    void Done(uint16_t answer) {
        ASSERT_EQ(Code(answer), S_SUCCESS);
        ExpectAgreement();
    }
    void FillExp(int uid) {
        OnSend_R_MYCLUB_CARD_EXPUP(uid);
        Done(A_MYCLUB_CARD_EXPUP::id);
    }
    // The defaults ask for a random training, in which both Max values stand for no choice.
    static void Train(int uid, int type = MyClubTrainingData::random, PlayerStat stat = PlayerStat::Max,
                      PlayerDetailStat detail = PlayerDetailStat::Max) {
        Request(Net::R_MYCLUB_CARD_TRAINING{uid, uint8_t(type), uint8_t(stat), uint8_t(detail)});
    }
    // Clears the points as well, so that what an earlier attempt left behind cannot influence the
    // next. The caller still has to Reload.
    void SetLevel(int uid, int level) {
        store.Run("UPDATE card SET enhance = ?, enhancePoint = 0 WHERE uid = ?", level, uid);
    }
};

struct CardOdds : WithPlayer {
    static constexpr int draws = 100'000;
    // Adds up what draw returns. A bool gives a percentage, 62,000 hits in 100,000 draws being
    // 62.0, while a count gives the total per hundred draws. For a bool the standard deviation is
    // at most about 0.16 points, so a tolerance of 1 leaves ample room for chance.
    template <class Draw>
    static double PercentOf(Draw draw) {
        int hits = 0;
        for (int i = 0; i < draws; ++i) hits += draw();
        return 100.0 * hits / draws;
    }
};
}  // namespace

TEST_F(CardWork, TrainingCostsWhatIsShownAndAResetTakesItBack) {
    int uid = batter(0)->cardUID, before = card(uid)->GetStat(PlayerDetailStat::B_Impact);
    Train(uid);
    ExpectRefused(A_MYCLUB_CARD_TRAINING::id, E_CARD_NOT_ENOUGH_EXP);
    // Read before the request, while the card is still in the state that has to be paid for.
    int price = MyClub::Utility::GetUseTP(*card(uid));
    FillExp(uid);
    EXPECT_EQ(spent(MoneyType::MyClubTP), price);
    // The card is full now, so a second filling has to be refused rather than paid again.
    OnSend_R_MYCLUB_CARD_EXPUP(uid);
    ExpectRefused(A_MYCLUB_CARD_EXPUP::id, E_CARD_IS_MAX_EXP);

    constexpr int choice = MyClubTrainingData::choice;
    // Three choices for a batter: a pitcher's stat is refused, so is a detail that belongs to
    // another stat, and only B_Impact under B_Power is accepted.
    Train(uid, choice, PlayerStat::P_Control);
    ExpectRefused(A_MYCLUB_CARD_TRAINING::id, E_MYCLUB_NOT_EXISTS_ADDSTAT);
    Train(uid, choice, PlayerStat::B_Contact, PlayerDetailStat::B_Impact);
    ExpectRefused(A_MYCLUB_CARD_TRAINING::id, E_MYCLUB_NOT_EXISTS_ADDSTAT);
    Train(uid, choice, PlayerStat::B_Power, PlayerDetailStat::B_Impact);
    Done(A_MYCLUB_CARD_TRAINING::id);
    EXPECT_EQ(card(uid)->GetStat(PlayerDetailStat::B_Impact), before + 1);
    auto row = MyClubTrainingTBL::GetData(choice);
    // spent() counts from SetUp on, so this relies on the row's currency being another one than
    // the training points that FillExp has already used.
    EXPECT_EQ(spent(row->moneyType), row->moneyValue_1 + row->moneyValue_2);

    // Both items exist, so the first refusal is about the kind of item and not about a missing
    // one.
    int wrong = GiveItem(conditionItem, 1), right = GiveItem(resetItem, 1);
    ASSERT_TRUE(Reload());
    Request(Net::R_MYCLUB_CARD_TRAINING_RESET{uid, wrong});
    ExpectRefused(A_MYCLUB_CARD_TRAINING_RESET::id, E_ITEM_WRONG_USE);
    Request(Net::R_MYCLUB_CARD_TRAINING_RESET{uid, right});
    Done(A_MYCLUB_CARD_TRAINING_RESET::id);
    EXPECT_EQ(card(uid)->GetStat(PlayerDetailStat::B_Impact), before);
    // The only piece was used up, and an item with nothing left has to vanish from the manager.
    EXPECT_FALSE(ItemManager::Inst().GetItemByUID(right));
}

TEST_F(CardWork, ARefusalNamesThePointsThatAreMissing) {
    // Gold and cash stay at plenty, so a refusal can only be about the points, and its code has to
    // tell the two kinds apart.
    for (auto type : {MoneyType::MyClubTP, MoneyType::MyClubSP}) SetMoney(type, 0);
    ASSERT_TRUE(Reload());
    OnSend_R_MYCLUB_CARD_EXPUP(batter(0)->cardUID);
    ExpectRefused(A_MYCLUB_CARD_EXPUP::id, E_MYCLUB_NOT_ENOUGH_TRAININGPOINT);
    Request(Net::R_MYCLUB_CARD_SKILL_LEVELUP{batter(0)->cardUID, 0});
    ExpectRefused(A_MYCLUB_CARD_SKILL_LEVELUP::id, E_MYCLUB_NOT_ENOUGH_SKILLPOINT);
}

TEST_F(CardWork, AFullyTrainedCardBecomesTheBetterOneOfItsPlayer) {
    // Takes the first design that has an upgrade at all. The table must hold at least one, as the
    // result is dereferenced at once.
    auto& design = *std::ranges::find_if(PlayerTBL::GetDatas(), [](auto& each) {
        return !MyClub::Growth::UpgradeOutcomes(each, MyClubPromoteData::normal).empty();
    });
    int uid = Give(design.cardTID);
    // Any level above 0 will do: the upgrade has to bring it back to 0, which would prove nothing
    // for a card that never had one.
    SetLevel(uid, 2);
    ASSERT_TRUE(Reload());
    Request(Net::R_MYCLUB_CARD_UPGRADE{uid, MyClubPromoteData::normal});
    ExpectRefused(A_MYCLUB_CARD_UPGRADE::id, E_PLAYER_IS_UNABLE);
    // Each training uses up the experience, so the card is filled anew before every one. FillExp
    // would be refused with E_CARD_IS_MAX_EXP if the training had left it full.
    for (int left = card(uid)->myClubInfo->training.maxCount(); left; --left) {
        FillExp(uid);
        Train(uid);
        Done(A_MYCLUB_CARD_TRAINING::id);
    }
    OnSend_R_MYCLUB_CARD_EXPUP(uid);
    ExpectRefused(A_MYCLUB_CARD_EXPUP::id, E_MYCLUB_IS_TRAINING_MAX);

    Request(Net::R_MYCLUB_CARD_UPGRADE{uid, MyClubPromoteData::normal});
    Done(A_MYCLUB_CARD_UPGRADE::id);
    EXPECT_GT(card(uid)->cardKindTID(), design.cardKindTID);
    EXPECT_EQ(card(uid)->playerTID(), design.playerTID);
    EXPECT_FALSE(card(uid)->cardTradeable) << "it would pay at the auction";
    // One sum for both counts: the trainings from the loop and the level set at the start must be
    // gone.
    EXPECT_EQ(card(uid)->myClubInfo->training.count + card(uid)->myClubInfo->enhance.count, 0);
    EXPECT_EQ(spent(MoneyType::Gold),
              MyClub::Growth::UpgradeOutcomes(design, MyClubPromoteData::normal)[0]->moneyValue);
}

TEST_F(CardWork, OnlyUnlockedInventoryCardsAreConsumed) {
    int design = Strangers(false, 1)[0];
    // The first three share one design, so they could serve as material for each other. The twin
    // is of the same design as the batter in the line-up.
    int spare = Give(design), locked = Give(design), farmed = Give(design), twin = Give(batter(0)->cardTID());
    ASSERT_TRUE(Reload());
    OnSend_R_MYCLUB_CARD_LOCK(true, {locked});
    Done(A_MYCLUB_CARD_LOCK::id);
    OnSend_R_MYCLUB_FARM_REGIST({farmed});
    Done(A_MYCLUB_FARM_REGIST::id);

    // Each kept card breaks one rule, while spare breaks none by itself. In the last pair kept is
    // spare again, so the same card is offered twice.
    for (auto [kept, code] : {std::pair(locked, E_CARD_IS_LOCK),
                              {farmed, E_MYCLUB_EXISTS_FARM},
                              {batter(0)->cardUID, E_MYCLUB_EXISTS_LINEUP},
                              {spare, E_CARD_DUPLICATED_CARDUID}}) {
        Request(Net::R_MYCLUB_CARD_CHANGE_TRAINING{{spare, kept}});
        ExpectRefused(A_MYCLUB_CARD_CHANGE_TRAINING::id, code);
        Request(Net::R_MYCLUB_CARD_CHANGE_SKILLPOINT{{spare, kept}});
        ExpectRefused(A_MYCLUB_CARD_CHANGE_SKILLPOINT::id, code);
        // Target and material must share a design, or the answer could be E_PLAYER_IS_INVALID as
        // at the end of this test. For the batter the target is therefore his twin.
        Request(Net::R_MYCLUB_CARD_ENHANCE{code == E_MYCLUB_EXISTS_LINEUP ? twin : spare, kept, 0, 0});
        ExpectRefused(A_MYCLUB_CARD_ENHANCE::id, code);
    }
    Request(Net::R_MYCLUB_CARD_ENHANCE{spare, twin, 0, 0});
    ExpectRefused(A_MYCLUB_CARD_ENHANCE::id, E_PLAYER_IS_INVALID);
}

TEST_F(CardWork, CardsThatAreGivenUpYieldWhatIsShown) {
    std::vector<int> uids;
    for (int design : Strangers(false, 4)) uids.push_back(Give(design));
    store.Run("INSERT INTO mastery (account, list, level) VALUES (?, 2, 1)", account());
    ASSERT_TRUE(Reload());
    // Worked out before anything is sent, because the cards will be gone from the roster
    // afterwards.
    auto range = MyClub::Utility::CalcAddTrainingPoint({card(uids[0]), card(uids[1])}, 0);
    int64_t skillPoints = MyClub::Utility::CalcAddSkillPoint({card(uids[2]), card(uids[3])});

    Request(Net::R_MYCLUB_CARD_CHANGE_TRAINING{{uids[0], uids[1]}});
    Done(A_MYCLUB_CARD_CHANGE_TRAINING::id);
    // At least 1 even if the range shown begins at 0, so that a sale which pays nothing cannot
    // pass.
    EXPECT_GE(-spent(MoneyType::MyClubTP), std::max<int64_t>(range.minTP, 1));
    EXPECT_LE(-spent(MoneyType::MyClubTP), range.maxTP);
    Request(Net::R_MYCLUB_CARD_CHANGE_SKILLPOINT{{uids[2], uids[3]}});
    Done(A_MYCLUB_CARD_CHANGE_SKILLPOINT::id);
    EXPECT_EQ(-spent(MoneyType::MyClubSP), skillPoints);
    EXPECT_EQ(roster().invenCount(), 0);
}

TEST_F(CardWork, EveryLessonIsPaidUntilTheSkillIsAtItsBest) {
    int uid = batter(0)->cardUID;
    // Starts from a known skill in the first slot and empties the second, which the refusals at
    // the end need.
    store.Run("UPDATE card SET skill1 = ?, skill2 = 0 WHERE uid = ?", MyClub::Growth::StartingSkills(false)[0]->tID,
              uid);
    ASSERT_TRUE(Reload());
    // Refers into the card that the roster holds, so the loop sees the level each answer leaves
    // behind. Nothing in the loop may reload the roster.
    auto& skill = card(uid)->myClubInfo->attribute[0];
    for (int64_t shown = 0; !MyClub::Utility::IsMaxLevel(skill.tID);) {
        int level = skill.level();
        // Added before the outcome is known, since a lesson that fails is paid as well. If one
        // shown at 30 points fails and the next is shown at 30 again, 60 must be spent.
        shown += MyClub::Utility::GetSkillLevelUpNeedPoint(card(uid)->cardKindTID(), skill);
        bool hasRisen = false;
        Net::Ask<Net::A_MYCLUB_CARD_SKILL_LEVELUP>(Net::R_MYCLUB_CARD_SKILL_LEVELUP{uid},
                                                   [&](auto& told) { hasRisen = told.isSuccess; });
        ASSERT_NO_FATAL_FAILURE(Done(A_MYCLUB_CARD_SKILL_LEVELUP::id));
        EXPECT_EQ(spent(MoneyType::MyClubSP), shown);
        // A bool counts as 0 or 1 here: the level rises by exactly one or stays.
        EXPECT_EQ(skill.level(), level + hasRisen);
    }
    // Slot 0 was just brought to its highest level, slot 1 was emptied by the UPDATE above, and
    // slot 3 lies beyond the three that a card has, as they count from 0.
    for (auto [slot, code] :
         {std::pair(0, E_CARD_SKILL_ALREADY_MAX_LEVEL), {1, E_CARD_SKILLSLOT_IS_EMPTY}, {3, E_MYCLUB_INVALID_SKILL}}) {
        Request(Net::R_MYCLUB_CARD_SKILL_LEVELUP{uid, uint8_t(slot)});
        ExpectRefused(A_MYCLUB_CARD_SKILL_LEVELUP::id, code);
    }
}

TEST_F(CardWork, AFailedEnhancementDropsALevelUnlessProtected) {
    constexpr int level = 4;
    int uid = batter(0)->cardUID, design = card(uid)->cardTID(), kind = card(uid)->cardKindTID();
    int tickets = GiveItem(protectionItem, 1000), copy = Give(design);
    ASSERT_TRUE(Reload());
    // Asked before SetLevel has raised the card: the same ticket that is accepted at level 4 below
    // is refused here.
    Request(Net::R_MYCLUB_CARD_ENHANCE{uid, copy, 2, tickets});
    ExpectRefused(A_MYCLUB_CARD_ENHANCE::id, E_ITEM_WRONG_USE);

    // 0 is no protection, 1 is paid in cash and 2 takes a ticket. Each is tried until both a
    // success and a failure have been seen, so the number of rounds is left to chance.
    for (int protection : {0, 1, 2})
        for (std::set<bool> seen; seen.size() < 2;) {
            // Every round begins at level 4 with a new copy, because the round before may have
            // moved the level and has used up its copy.
            SetLevel(uid, level);
            copy = Give(design);
            ASSERT_TRUE(Reload());
            auto before = Ledger::OfGame();
            Net::A_MYCLUB_CARD_ENHANCE result;
            Net::Ask<Net::A_MYCLUB_CARD_ENHANCE>(Net::R_MYCLUB_CARD_ENHANCE{uid, copy, uint8_t(protection), tickets},
                                                 [&](auto& told) { result = told; });
            ASSERT_NO_FATAL_FAILURE(Done(A_MYCLUB_CARD_ENHANCE::id));
            auto& enhance = card(uid)->myClubInfo->enhance;
            seen.insert(result.isSuccess);
            EXPECT_FALSE(card(copy));
            // From level 4 a success leads to 5. A failure leads to 3 without protection and
            // leaves 4 with it.
            EXPECT_EQ(enhance.count, level + (result.isSuccess ? 1 : protection ? 0 : -1));
            // SetLevel left no points, so any found here were earned by this failure. A success
            // must leave none.
            EXPECT_EQ(enhance.point > 0, !result.isSuccess);
            EXPECT_EQ(result.isRecovery, !result.isSuccess && protection);
            // Gold is due whatever the outcome, at the price of the level before the attempt. The
            // cash or the ticket for protection is likewise gone even if it turned out not to be
            // needed.
            EXPECT_EQ(before.money[+MoneyType::Gold] - money(MoneyType::Gold),
                      MyClubEnhanceCostTBL::GetData(kind, level)->cost);
            EXPECT_EQ(before.money[+MoneyType::Cash] - money(MoneyType::Cash),
                      protection == 1 ? MyClubEnhanceShieldCostTBL::GetData(kind, level)->cost : 0);
            // The bool stands for a number: exactly one ticket with protection 2, otherwise none.
            EXPECT_EQ(before.items[tickets] - Ledger::OfGame().items[tickets], protection == 2);
        }
}

TEST_F(CardWork, EverybodyHearsOfAGreatCardThatWasEnhanced) {
    constexpr int awards = 2;
    int design = std::ranges::find(PlayerTBL::GetDatas(), awards, &PlayerData::cardGroupTID)->cardTID;
    int uid = Give(design);
    // Only a success is worth announcing, so it tries until one comes. Every attempt uses up its
    // copy, hence a new one each time.
    for (bool isBetter = false; !isBetter;) {
        int copy = Give(design);
        ASSERT_TRUE(Reload());
        Net::Ask<Net::A_MYCLUB_CARD_ENHANCE>(Net::R_MYCLUB_CARD_ENHANCE{uid, copy},
                                             [&](auto& told) { isBetter = told.isSuccess; });
        ASSERT_NO_FATAL_FAILURE(Done(A_MYCLUB_CARD_ENHANCE::id));
    }
    // Unlike the return codes with the same prefix, this is a packet, and it is looked up by its
    // id like an answer.
    EXPECT_TRUE(Answered(E_BROADCAST_MESSAGE::id));
}

TEST_F(CardWork, HelpWithTheConditionAddsUpAndLastsForTheDay) {
    int items = GiveItem(conditionItem, 10);
    ASSERT_TRUE(Reload());
    auto cards = roster().GetPlayers();
    // Needs a card in normal condition, so that there are two steps to climb and a state to come
    // back to.
    int uid = (*std::ranges::find(cards, ConditionState::Normal, &PlayerBase::conditionState))->cardUID;
    // One item is too few to reach the best condition from normal at once.
    Request(Net::R_MYCLUB_CARD_CONDITION_RECOVERY{items, 1, +ConditionState::Best, {uid}});
    ExpectRefused(A_MYCLUB_CARD_CONDITION_RECOVERY::id, E_ITEM_NOT_ENOUGH);
    for (auto wanted : {ConditionState::Good, ConditionState::Best}) {
        Request(Net::R_MYCLUB_CARD_CONDITION_RECOVERY{items, 5, uint8_t(wanted), {uid}});
        Done(A_MYCLUB_CARD_CONDITION_RECOVERY::id);
        EXPECT_EQ(card(uid)->conditionState(), wanted);
    }
    // Both requests offered five items, but only one was taken for each step: 10 - 2 = 8.
    EXPECT_EQ(Served().items[items], 8);
    Request(Net::R_MYCLUB_CARD_CONDITION_RECOVERY{items, 1, +ConditionState::Best + 1, {uid}});
    ExpectRefused(A_MYCLUB_CARD_CONDITION_RECOVERY::id, E_MYCLUB_ALREADY_CONDITION_MAX);

    Clock::MoveDate(TimeSpan::FromDays(7));
    // The condition has to be worked out anew for the later date, without the help given a week
    // before.
    ASSERT_TRUE(Reload());
    EXPECT_EQ(card(uid)->conditionState(), ConditionState::Normal);
}

TEST_F(CardOdds, LessonsAndEnhancementsSucceedAsOftenAsShown) {
    // Keyed by the odds, so that rows with equal odds are drawn for only once, at 100,000 draws
    // each.
    std::map<int64_t, int> shownByOdds;
    for (auto& lesson : MyClubTutoringTBL::GetDatas()) shownByOdds[lesson.successProb] = lesson.success();
    for (auto& row : MyClubEnhanceProbTBL::GetDatas())
        for (int bonus : {0, 30}) {
            auto odds = MyClub::Growth::EnhanceChance(row.cardKindTID, row.targetEnhance, row.materialEnhance,
                                                      bonus * MyClub::Odds::onePercent);
            // The bonus cannot lift the percentage above 100: a row of 80 with a bonus of 30 shows
            // 100.
            shownByOdds[*odds] = std::min(100, row.prob() + bonus);
        }
    // Without this the loop below would pass on empty tables.
    ASSERT_GT(shownByOdds.size(), 3u);
    // What is shown as 100 must not fail even once, so it gets no tolerance.
    for (auto [odds, shown] : shownByOdds)
        EXPECT_NEAR(PercentOf([odds] { return Service::Rolls::Succeeds(odds); }), shown, shown == 100 ? 0 : 1);
}

TEST_F(CardOdds, TrainingsAndUpgradesFallAsShown) {
    auto choice =
        MyClub::Growth::TrainedStats(true, MyClubTrainingData::random, PlayerStat::Max, PlayerDetailStat::Max);
    // Twelve stats are open to a random training, each with the same share of about 8.33 percent.
    for (auto stat : choice)
        EXPECT_NEAR(PercentOf([&] { return Service::Rolls::TrainedStat(choice) == stat; }), 100.0 / 12, 1);

    // The outcome without a probability stands between the other two: it should hardly ever come
    // up, and it must not shift the shares of its neighbours.
    MyClubPromoteData rare{.getProb = 15'000'000}, never{}, common{.getProb = 85'000'000};
    std::vector<Row<MyClubPromoteData>> outcomes{&rare, &never, &common};
    for (auto outcome : outcomes)
        EXPECT_NEAR(PercentOf([&] { return Service::Rolls::Upgrade(outcomes) == outcome; }),
                    MyClub::Odds::WholePercent(outcome->getProb), 1);
}

TEST_F(CardOdds, TrainingPointsFillTheRangeShown) {
    MyClub::Growth::GivenCard cards[] = {{1, 50, 0}, {2, 60, 1}};
    auto shown = MyClub::Growth::TrainingPointsFor(cards, 0.3);
    // The smallest and the largest of all draws must equal the ends shown. That proves both that
    // nothing falls outside the range and that each end can be reached, provided the range is
    // small against the number of draws.
    std::set<int64_t> drawn;
    for (int i = 0; i < draws; ++i) drawn.insert(Service::Rolls::TrainingPoints(cards, 0.3));
    EXPECT_EQ(*drawn.begin(), shown.addMinTP);
    EXPECT_EQ(*drawn.rbegin(), shown.addMaxTP);
}

TEST_F(CardOdds, NewCardsHaveDifferentSkillsThatFit) {
    auto& design = PlayerTBL::GetDatas()[0];
    bool isPitcher = PlayerDefinePositionIdTBL::IsPitcher(design.mainposition);
    // Returns the number of skills on one card, so PercentOf yields skills per hundred cards. With
    // slot chances of 100, 50 and 20 percent that would be 170.
    double skillsPerHundred = PercentOf([&] {
        std::set<int> groups;
        // Only a skill that fits, is at level 1 and has a new group counts. Any other, or a TID
        // without a row, lowers the sum and makes the comparison fail.
        for (int skillTID : Service::Rolls::Skills(design))
            if (auto skill = MyClubPlayerSkillListTBL::GetData(skillTID))
                if (skill->Fits(isPitcher) && skill->level == 1) groups.insert(skill->groupID);
        return int(groups.size());
    });
    auto [first, second, third] = PlayerMyClubTBL::GetData(design.cardTID)->skillSlotPer;
    EXPECT_NEAR(skillsPerHundred, first + second + third, 1);
}
