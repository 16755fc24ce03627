#include "protocol/club/Staff.h"

#include <gmock/gmock.h>

#include "cards/club/MyClubInfo.h"
#include "club/coach/screens/HeadCoachMiniUI.h"
#include "club/coach/screens/HeadCoachTargetsUI.h"
#include "club/equipment/screens/TeamManageEquipListBoxUI.h"
#include "facts/club/coach/CoachRules.h"
#include "facts/club/equipment/TeamOption.h"
#include "facts/club/staff/TeamStaff.h"
#include "facts/notification/Notification.h"
#include "foundation/timers/EventTimer.h"
#include "protocol/missions/Missions.h"
#include "protocol/packets/InventoryPackets.h"
#include "protocol/packets/StaffPackets.h"
#include "protocol/shop/Inventory.h"
#include "runtime/base/Clock.h"
#include "runtime/base/Random.h"
#include "service/club/Staff.h"
#include "service/server/PassedTime.h"
#include "service/shop/Vip.h"
#include "tests/club/Club.h"
#include "tests/ui/Shown.h"
#include "ui/MainUI.h"

namespace {
using testing::AllOf, testing::HasSubstr, testing::Not;
using namespace Net::GProtocol;
using namespace Net;
using enum Net::ReturnCode;
using MyClub::PlayerStatus;
using MyClub::RecruitType;

struct WithStaff : WithClub {
    static constexpr int recruitTicket = 16, renewalTicket = 17, uniform = 101, otherUniform = 102, powerPatch = 122;
    static constexpr int64_t gold = 100'000;

    void SetUp() override {
        WithClub::SetUp();
        ASSERT_TRUE(Found());
        SetMoney(MoneyType::Gold, gold);
        SetMoney(MoneyType::Cash, 1000);
        ASSERT_TRUE(Reload());
    }
    static void Pass(TimeSpan time) {
        Clock::MoveDate(time);
        EventTimer::Inst().OnUpdate();
    }
    static int Bonus(const Shared<PlayerBase>& card, PlayerStatus source, PlayerStat stat) {
        return card->MyClubStatus(source)->Get(stat);
    }
    static bool HasNews(Notification::Type type) { return DataCenter::Inst::notificationMgr->IsValid(type); }
};

struct HeadCoaches : WithStaff {
    static MyClub::TeamHeadCoach& coach() { return club().teamOption->headCoach; }
    static MyClub::TeamHeadCoach& candidate() { return club().teamOption->keptHeadCoach; }
    static Row<MyClubHeadCoachCostData> Next(RecruitType type, int grade = -1) {
        return MyClubHeadCoachCostTBL::GetNextStepData(type, coach().GetRecruitStep(type), grade);
    }
    static int Helped() {
        return int(std::ranges::count_if(roster().GetMainRosterPlayers(),
                                         [](auto& card) { return card->myClubInfo->isEffHeadCoach; }));
    }
    Net::ReturnCode Draw(Row<MyClubHeadCoachCostData> cost, int ticketUID = 0) {
        OnSend_R_MYCLUB_HEADCOACH_RECRUIT(cost->TID, ticketUID);
        return Code(A_MYCLUB_HEADCOACH_RECRUIT::id);
    }
    Net::ReturnCode Decide(bool sign, int claimedTID = 0) {
        OnSend_R_MYCLUB_HEADCOACH_RECRUIT_DECIDE(sign, 0, claimedTID);
        return Code(A_MYCLUB_HEADCOACH_RECRUIT_DECIDE::id);
    }
    Net::ReturnCode Renew(Row<MyClubHeadCoachCostData> cost, int ticketUID = 0) {
        OnSend_R_MYCLUB_HEADCOACH_RENEWAL(cost->TID, ticketUID);
        return Code(A_MYCLUB_HEADCOACH_RERECRUIT::id);
    }
};

struct TeamWears : WithStaff {
    Net::ReturnCode WearUniform(int itemUID) {
        OnSend_R_MYCLUB_UNIFORM_EQUIP(itemUID);
        return Code(A_MYCLUB_UNIFORM_EQUIP::id);
    }
    Net::ReturnCode WearPatch(int itemUID) {
        OnSend_R_MYCLUB_PATCH_EQUIP(itemUID);
        return Code(A_MYCLUB_PATCH_EQUIP::id);
    }
    static MyClub::TeamEquip& equip() { return club().teamOption->equip; }
};

struct Staffs : WithStaff {
    Net::ReturnCode HireTrainer(int grade) {
        OnSend_R_MYCLUB_TRAINER_COACH_RECRUIT(grade);
        return Code(A_MYCLUB_TRAINER_RECRUIT::id);
    }
    double RateInService(MyClub::StaffKind post) { return Service::Staff::Rate(*server->Find(account()), post); }
};
}  // namespace

TEST_F(HeadCoaches, ACandidateWaitsOverARestartAndIsTheOneSigned) {
    ASSERT_EQ(Draw(Next(RecruitType::Recruit)), S_SUCCESS);
    int drawn = candidate().TID();
    EXPECT_EQ(money(MoneyType::Gold), gold) << "the first draw is free";
    EXPECT_FALSE(coach().isValid());

    ASSERT_TRUE(Reload());
    ASSERT_FALSE(candidate().isValid());
    OnSend_N_MISSION_CONTENTS_ENTER<N_MYCLUB_MANAGEMENT_HEADCOACH_ENTER>();
    ASSERT_TRUE(Until([] { return candidate().isValid(); }));
    ASSERT_EQ(Decide(true, drawn == 15 ? 25 : 15), S_SUCCESS);
    EXPECT_EQ(Decide(true), E_MYCLUB_STAFF_NOT_MATCHED_TIME);
    for (bool again : {false, true}) {
        if (again) {
            ASSERT_TRUE(Reload());
        }
        EXPECT_EQ(coach().TID(), drawn);
        EXPECT_GT(Helped(), 0);
        EXPECT_EQ(store.Value<int>("SELECT overall FROM clubStanding WHERE account = ?", account()),
                  club().mainRosterOverall());
    }
}

TEST_F(HeadCoaches, OnlyTheNextPriceIsTaken) {
    auto free = Next(RecruitType::Recruit);
    EXPECT_EQ(Draw(Next(RecruitType::Change)), E_MYCLUB_STAFF_INVALID_RECRUIT_COST) << "the post is free";
    EXPECT_EQ(Draw(Next(RecruitType::GradeHolding, 5)), E_MYCLUB_STAFF_INVALID_RECRUIT_COST) << "nobody waits";
    ASSERT_EQ(Draw(free), S_SUCCESS);
    EXPECT_EQ(Draw(free), E_MYCLUB_STAFF_INVALID_RECRUIT_COST);

    int grade = candidate().coachInfo->grade;
    EXPECT_EQ(Draw(Next(RecruitType::GradeHolding, grade % 5 + 1)), E_MYCLUB_STAFF_INVALID_RECRUIT_COST);
    for (int i = 0; i < 5; ++i) {
        ASSERT_EQ(Draw(Next(RecruitType::GradeHolding, grade)), S_SUCCESS);
        EXPECT_EQ(candidate().coachInfo->grade, grade);
    }
    ASSERT_EQ(Decide(true), S_SUCCESS);

    int signedTID = coach().TID();
    for (int price : {3000, 3500, 4000, 4000}) {
        auto before = money(MoneyType::Gold);
        ASSERT_EQ(Draw(Next(RecruitType::Change)), S_SUCCESS);
        EXPECT_EQ(before - money(MoneyType::Gold), price);
        ASSERT_TRUE(Reload());
    }
    ASSERT_EQ(Decide(false), S_SUCCESS);
    EXPECT_EQ(coach().TID(), signedTID);
    EXPECT_FALSE(candidate().isValid());
}

TEST_F(HeadCoaches, TakeOnlyTheirOwnTickets) {
    int tickets = GiveItem(recruitTicket, 2), others = GiveItem(renewalTicket, 1);
    ASSERT_TRUE(Reload());
    EXPECT_EQ(Draw(Next(RecruitType::RecruitTicket), others), E_ITEM_WRONG_USE);
    ASSERT_EQ(Draw(Next(RecruitType::RecruitTicket), tickets), S_SUCCESS);
    EXPECT_EQ(ItemManager::Inst().GetItemByUID(tickets)->itemCount(), 1);
    ASSERT_EQ(Draw(Next(RecruitType::RecruitTicket), tickets), S_SUCCESS);
    EXPECT_FALSE(ItemManager::Inst().GetItemByUID(tickets));
    EXPECT_NE(Draw(Next(RecruitType::RecruitTicket), tickets), S_SUCCESS);
}

TEST_F(HeadCoaches, TheBonusEndsWithEachContract) {
    ASSERT_EQ(Draw(Next(RecruitType::Recruit)), S_SUCCESS);
    ASSERT_EQ(Decide(true), S_SUCCESS);
    int grade = coach().coachInfo->grade;
    EXPECT_EQ(Renew(Next(RecruitType::Contract, grade)), E_MYCLUB_HEAD_COACH_PERIOD_REMAIN_TIME);
    for (int contract = 0; contract < 2; ++contract) {
        Pass(TimeSpan::FromDays(7.01));
        EXPECT_TRUE(coach().isExpire());
        EXPECT_EQ(Helped(), 0);
        EXPECT_EQ(Renew(Next(RecruitType::Contract, grade % 5 + 1)), E_MYCLUB_STAFF_INVALID_RECRUIT_COST);
        ASSERT_EQ(Renew(Next(RecruitType::Contract, grade)), S_SUCCESS);
        EXPECT_GT(Helped(), 0);
    }
    Pass(TimeSpan::FromDays(8));
    ASSERT_TRUE(Reload());
    EXPECT_TRUE(coach().isExpire()) << "he stays for a renewal";
    EXPECT_EQ(Helped(), 0);
    EXPECT_TRUE(Until([] { return HasNews(Notification::Type::MyClubHeadCoach); }));
    ASSERT_EQ(Renew(Next(RecruitType::Contract, grade)), S_SUCCESS);
    EXPECT_TRUE(Until([] { return !HasNews(Notification::Type::MyClubHeadCoach); })) << "somebody is there again";
}

TEST_F(HeadCoaches, HelpTheirTargetsAndTheirOwnClubMost) {
    constexpr int ofClubOne = 11, ofClubFive = 51;  // both teach the pitchers of the rotation and batters 6 to 9
    auto starter = pitcher(0);
    ASSERT_EQ(starter->teamGroupTID(), 1);
    for (auto [coachTID, gain] : {std::pair{ofClubOne, 2}, {ofClubFive, 1}}) {
        club().ApplyTeamHeadCoach(coachTID, 60);
        EXPECT_EQ(Bonus(starter, PlayerStatus::HeadCoach, PlayerStat::P_Stamina), gain);
        EXPECT_EQ(starter->myClubInfo->isPreferEffect, coachTID == ofClubOne);
        EXPECT_EQ(Helped(), 9);
        EXPECT_FALSE(pitcher(5)->myClubInfo->isEffHeadCoach);
    }
}

TEST_F(HeadCoaches, TheirPanelNamesOnlyWhomTheyHelp) {
    constexpr int ofClubOne = 11, ofAllGroups = 5, places = 5;
    auto panel = UIBase::MakeUI<HeadCoachMiniUI>(&MainUI::Layer(1), UIResc("widgets", "HeadCoachMini"));
    for (auto [coachTID, named] : {std::pair{ofClubOne, 2}, {ofAllGroups, places}, {0, places}}) {
        MyClub::TeamHeadCoach coach;
        coach.ApplyCoach(coachTID, 60);
        panel->Apply(coach, true);
        auto& groups = panel->object().GetBelow<HeadCoachTargetsUI>()->object().children();
        EXPECT_EQ(std::ranges::count_if(groups, [](auto& group) { return group->Active(); }), named) << coachTID;
    }
}

TEST_F(HeadCoaches, WhoHasWorkedEverywhereHelpsEachPlayerAsHisOwn) {
    constexpr int legendOfClubFive = 55, legendOfEveryClub = 5;
    const auto starter = pitcher(0);
    auto best = [&](int coachTID) {
        club().ApplyTeamHeadCoach(coachTID, 60);
        auto& added = *starter->MyClubStatus(PlayerStatus::HeadCoach);
        return std::max({added.Get(PlayerStat::P_Control), added.Get(PlayerStat::P_BallPower),
                         added.Get(PlayerStat::P_Stamina), added.Get(PlayerStat::P_Mental)});
    };
    EXPECT_GT(best(legendOfEveryClub), best(legendOfClubFive));
    club().ApplyTeamHeadCoach(legendOfEveryClub, 60);
    EXPECT_TRUE(starter->myClubInfo->isPreferEffect);
    EXPECT_EQ(coach().appliedTeamListDesc(), "He gets the most out of every player.");
}

TEST_F(HeadCoaches, ComeAsOftenAsTheBoxSays) {
    constexpr int draws = 100'000, ownClub = 3;
    std::map<int, int> ofGrade, ofClub;
    for (int i = 0; i < draws; ++i) {
        auto coach = MyClubHeadCoachKindTBL::GetData(
            MyClub::CoachRules::Draw(MyClubHeadCoachCostTBL::anyGrade, ownClub, Random::Stream("coaches")));
        ++ofGrade[coach->grade], ++ofClub[coach->teamGroupTID];
    }
    for (auto& grade : MyClubHeadCoachGradeTBL::GetDatas())
        EXPECT_NEAR(100.0 * ofGrade[grade.grade] / draws, grade.getPercent, 1);
    constexpr int everyClub = 0;
    EXPECT_GT(ofClub[ownClub] + ofClub[everyClub], draws / 2) << "a coach helps his own club most";
    EXPECT_GT(ofClub[everyClub], 0);
    EXPECT_EQ(ofClub.size(), 10u + 1);
}

TEST_F(HeadCoaches, AllHaveTheirLinesAndPrices) {
    for (auto& kind : MyClubHeadCoachKindTBL::GetDatas()) {
        SCOPED_TRACE(kind.TID);
        MyClub::TeamHeadCoach one;
        one.ApplyCoach(kind.TID, 1);
        for (auto& lines : {one.preferStat, one.nonPreferStat})
            for (auto& table : {lines.batterStats, lines.pitcherStats})
                EXPECT_TRUE(table.size() >= 1 && table.size() <= 4);
        for (auto type : {RecruitType::Contract, RecruitType::ContractTicket})
            EXPECT_EQ(MyClubHeadCoachCostTBL::GetNextStepDatas(type, 0, kind.grade).size(), 3u);
        EXPECT_TRUE(Next(RecruitType::GradeHolding, kind.grade));
    }
}

TEST_F(TeamWears, TimeBeginsWithTheFirstWearAndTakesTheBonusAlong) {
    int shirt = GiveItem(uniform, 24), patch = GiveItem(powerPatch, 48);
    Pass(TimeSpan::FromDays(5));
    ASSERT_TRUE(Reload());
    EXPECT_EQ(WearUniform(patch), E_MYCLUB_UNIFORM_NOT_FOUND);
    ASSERT_EQ(WearUniform(shirt), S_SUCCESS);
    EXPECT_EQ(WearUniform(shirt), E_MYCLUB_ALREADY_EQUIP_SAME_UNIFORM);
    ASSERT_EQ(WearPatch(patch), S_SUCCESS);
    for (bool again : {false, true}) {
        if (again) {
            ASSERT_TRUE(Reload());
        }
        EXPECT_EQ(Bonus(batter(0), PlayerStatus::Uniform, PlayerStat::B_Contact), 1);
        EXPECT_EQ(Bonus(pitcher(0), PlayerStatus::Uniform, PlayerStat::P_Control), 1);
        EXPECT_EQ(Bonus(pitcher(0), PlayerStatus::Uniform, PlayerStat::B_Contact), 0);
        EXPECT_EQ(Bonus(batter(3), PlayerStatus::Patch, PlayerStat::B_Power), 2);
        EXPECT_EQ(Bonus(batter(0), PlayerStatus::Patch, PlayerStat::B_Power), 0);
    }

    Pass(TimeSpan::Of(25, 0, 0));
    EXPECT_EQ(Bonus(batter(0), PlayerStatus::Uniform, PlayerStat::B_Contact), 0);
    EXPECT_EQ(Bonus(batter(3), PlayerStatus::Patch, PlayerStat::B_Power), 2);
    ASSERT_TRUE(Reload());
    EXPECT_FALSE(equip().uniform.isValid());
    EXPECT_TRUE(Until([] { return HasNews(Notification::Type::MyClubUniform); }));
    EXPECT_FALSE(HasNews(Notification::Type::MyClubPatch));
}

TEST_F(TeamWears, WhatIsTakenOffRunsOnAndWhatIsDiscardedIsOff) {
    int first = GiveItem(uniform, 2), second = GiveItem(otherUniform, 48);
    ASSERT_TRUE(Reload());
    ASSERT_EQ(WearUniform(first), S_SUCCESS);
    ASSERT_EQ(WearUniform(second), S_SUCCESS);
    EXPECT_EQ(Bonus(batter(0), PlayerStatus::Uniform, PlayerStat::B_Contact), 0);
    Pass(TimeSpan::Of(3, 0, 0));
    EXPECT_EQ(equip().uniform.uID, second) << "the end of the first is nothing to it";
    EXPECT_NE(WearUniform(first), S_SUCCESS);

    OnSend_R_MYCLUB_UNIFORM_UNEQUIP();
    ASSERT_EQ(Code(A_MYCLUB_UNIFORM_UNEQUIP::id), S_SUCCESS);
    EXPECT_FALSE(equip().uniform.isValid());
    ASSERT_EQ(WearUniform(second), S_SUCCESS);
    EXPECT_NEAR(equip().uniform.remainTimer().totalHours(), 45, 0.1);

    OnSend_R_INVENTORY_ITEM_DELETE(second);
    ASSERT_EQ(Code(A_INVENTORY_ITEM_DELETE::id), S_SUCCESS);
    EXPECT_EQ(Bonus(batter(0), PlayerStatus::Uniform, PlayerStat::R_Sense), 0);
    EXPECT_EQ(store.Value<int>("SELECT count(*) FROM teamWear"), 0);
}

TEST_F(TeamWears, TheirListCountsDownAndLosesWhatRunsOut) {
    const int first = GiveItem(uniform, 3), second = GiveItem(otherUniform, 48);
    ASSERT_TRUE(Reload());
    ASSERT_EQ(WearUniform(second), S_SUCCESS);
    ASSERT_EQ(WearUniform(first), S_SUCCESS);
    TeamManageEquipListBoxUI::Open(MyClub::EquipType::Uniform, {});
    auto shownAfter = [](int hours) {
        Pass(TimeSpan::Of(hours, 0, 0));
        Stage::Frame(0);
        return Shown();
    };
    const std::string name = ItemTBL::GetData(uniform)->itemName();
    EXPECT_THAT(shownAfter(1), AllOf(HasSubstr(name + "\n1 h 59 min\n"), HasSubstr("1 d 22 h\n")));
    EXPECT_THAT(shownAfter(3), AllOf(Not(HasSubstr(name)), HasSubstr("1 d 19 h left")));
    Stage::Clear();
}

TEST_F(Staffs, ANewHireReplacesTheOldAndEndsByTheClock) {
    using enum MyClub::StaffKind;
    EXPECT_EQ(HireTrainer(4), E_MYCLUB_STAFF_INVALID_RECRUIT_COST);
    ASSERT_EQ(HireTrainer(1), S_SUCCESS);
    EXPECT_EQ(HireTrainer(1), E_MYCLUB_IS_EXISTS_STAFF);
    store.Run("INSERT INTO mastery (account, list, level) VALUES (?, 3, 1)", account());
    ASSERT_EQ(HireTrainer(3), S_SUCCESS);
    EXPECT_EQ(money(MoneyType::Gold), gold - 2000 - 8820) << "haggling takes 2 % off";
    store.Run("DELETE FROM mastery");
    ASSERT_TRUE(Reload());
    EXPECT_DOUBLE_EQ(club().trainerRate(), 0.3);
    EXPECT_DOUBLE_EQ(RateInService(Trainer), 0.3);
    EXPECT_EQ(RateInService(Farm), 0);

    Pass(TimeSpan::FromDays(7.01));
    EXPECT_EQ(RateInService(Trainer), 0);
    ASSERT_TRUE(Reload());
    EXPECT_FALSE(club().isTrainerBuff());
    EXPECT_TRUE(Until([] { return HasNews(Notification::Type::MyClubTrainer); }));
}

TEST_F(Staffs, AndSeasonTicketsLastAsLongAsTheyWerePaidForWhateverTheClockSays) {
    constexpr int trainer = 1, seasonTicket = 1, day = 24 * 3600;
    auto player = [this]() -> Service::Session& { return *server->Find(account()); };
    // The clock alone is moved, while the machine runs or before it starts.
    auto move = [&](int days, bool isStart) {
        Service::NotePassedTime(store);
        Pass(TimeSpan::FromDays(days));
        if (isStart)
            store.Run("UPDATE passedTime SET run = 'an earlier one'");
        else
            store.Run("UPDATE passedTime SET runFor = runFor + ?1, clock = clock + ?1", days * day);
        EXPECT_TRUE(Reload());
        Service::NotePassedTime(store);
    };
    for (bool isStart : {false, true})
        for (int wrong : {-400, 10, 400}) {
            SCOPED_TRACE(testing::Message() << wrong << " days, at a start: " << isStart);
            move(wrong, isStart);
            Service::Staff::Sign(player(), MyClub::StaffKind::Trainer, trainer, 20 * day);
            Service::Vip::Begin(player(), seasonTicket);
            move(-wrong, isStart);
            Pass(TimeSpan::FromDays(12));
            move(400, isStart), move(-400, isStart);
            EXPECT_EQ(Service::Vip::Of(player()).currStep, 13);
            EXPECT_NEAR(Service::Staff::Of(player(), MyClub::StaffKind::Trainer).secondsLeft, 8 * day, 60);
            Pass(TimeSpan::FromDays(16));
            EXPECT_EQ(Service::Vip::Of(player()).TID, 0);
            EXPECT_EQ(Service::Staff::Of(player(), MyClub::StaffKind::Trainer).secondsLeft, 0);
        }
}
