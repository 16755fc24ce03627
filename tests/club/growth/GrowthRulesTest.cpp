#include <gmock/gmock.h>

#include "cards/PlayerFactory.h"
#include "cards/growth/EnhanceTables.h"
#include "cards/growth/MyClubPlayerSkillListTBL.h"
#include "cards/growth/MyClubTutoringTBL.h"
#include "cards/growth/PointTables.h"
#include "cards/growth/TrainingTables.h"
#include "cards/growth/UpgradeTables.h"
#include "cards/tables/PlayerDefineKindTBL.h"
#include "cards/tables/PlayerExpTBL.h"
#include "cards/tables/PlayerMyClubTBL.h"
#include "facts/club/PromoteUtility.h"
#include "facts/market/auction/AuctionTables.h"
#include "tests/club/growth/Growth.h"

using namespace MyClub;
using testing::ElementsAre;
using testing::IsEmpty;

namespace {
struct GrowthRules : WithGrowth {
    static constexpr int brass = 5;
};

TEST_F(GrowthRules, ACardGoesFromExperienceThroughTrainingToItsUpgrade) {
    using enum Training::State;
    auto training = Grower()->myClubInfo->training;
    const int need = training.maxExp();
    EXPECT_EQ(training.state(), ExpUp);
    training.AddExp(need - 1);
    EXPECT_EQ(training.state(), ExpUp);
    EXPECT_EQ(training.missingExp(), 1);
    training.AddExp(500);
    EXPECT_EQ(training.exp, need);
    EXPECT_EQ(training.expPercent(), 100);
    EXPECT_EQ(training.state(), Training);
    training.SetCount(1);
    EXPECT_EQ(training.state(), ExpUp) << "the next training needs more";
    training.Build(1'000'000, training.maxCount());
    EXPECT_EQ(training.state(), Upgrade);

    auto plain = GrowerWithoutBetterCards()->myClubInfo->training;
    plain.SetCount(plain.maxCount());
    EXPECT_TRUE(plain.isGrowing());
    EXPECT_EQ(plain.state(), Finished) << "he has no better card";
}

TEST_F(GrowthRules, ACardWithoutACurveShowsNoExperience) {
    Training unknown(0, 0);
    unknown.AddExp(70);
    EXPECT_EQ(unknown.exp, 70);
    EXPECT_EQ(unknown.expRate(), 0);
    EXPECT_EQ(unknown.state(), Training::State::Finished);
}

TEST_F(GrowthRules, AfterAnUpgradeTheLimitsAreThoseOfTheNewKind) {
    auto card = Grower(), better = Utility::GetUpgradablePlayer(*card);
    MyClubInfo& info = *card->myClubInfo;
    const int trainings = info.training.maxCount(), levels = info.enhance.maxCount();
    info.OnUpgrade(better->cardTID(), better->cardKindTID());
    EXPECT_GT(info.training.maxCount(), trainings);
    EXPECT_GT(info.enhance.maxCount(), levels);
}

TEST_F(GrowthRules, SkillsAddUpAndUnknownOnesOnlyTakeTheirPlace) {
    Attributes skills;
    skills.Build(0, 99999);
    EXPECT_EQ(skills.useCount(), 1);
    EXPECT_FALSE(skills.isAttribute());
    skills.Build(1, 13);
    skills.Build(2, 52);
    EXPECT_EQ(skills.GetStat().Get(PlayerDetailStat::B_ContactHit), 5 + 3);
    EXPECT_EQ(Utility::GetSkillLevelUpNeedPoint(1, skills[0]), 0);
    EXPECT_EQ(Utility::GetSkillLevelUpNeedPoint(1, skills[1]), 80);
    EXPECT_EQ(Utility::GetSkillLevelUpProb(1, skills[1]), 60);
    EXPECT_EQ(Utility::GetSkillLevelUpNeedPoint(1, {0, 18}), 0);
}

TEST_F(GrowthRules, ChancesAreNeverShownHigherThanTheyAre) {
    Enhance enhance(1);
    for (auto [points, shown] : {std::pair(12'345'678, 12.3f), {999'999, 0.9f}, {99'999, 0.0f}, {-5, 0.0f}}) {
        enhance.Build(0, points);
        EXPECT_FLOAT_EQ(enhance.bonusProb(), shown);
    }
    EXPECT_EQ(Odds::WholePercent(12'999'999), 12);
    EXPECT_EQ(Growth::EnhanceChance(1, 4, 0, 10 * Odds::onePercent), 70 * Odds::onePercent);
    EXPECT_EQ(Growth::EnhanceChance(1, 4, 0, Odds::certain), Odds::certain);
    EXPECT_FALSE(Growth::EnhanceChance(1, 5, 0, 0));
}

TEST_F(GrowthRules, ATrainingRaisesOnlyWhatTheCardHasAndWasChosen) {
    using enum PlayerDetailStat;
    constexpr int random = MyClubTrainingData::random, choice = MyClubTrainingData::choice;
    EXPECT_EQ(Growth::TrainedStats(true, random, PlayerStat::Max, Max).size(), 12u);
    EXPECT_THAT(Growth::TrainedStats(false, choice, PlayerStat::B_Power, Max), ElementsAre(B_Impact, B_FollowSwing));
    EXPECT_THAT(Growth::TrainedStats(true, choice, PlayerStat::D_Defense, D_AGILITY), ElementsAre(D_AGILITY));
    EXPECT_THAT(Growth::TrainedStats(true, choice, PlayerStat::B_Power, Max), IsEmpty());
    EXPECT_THAT(Growth::TrainedStats(false, choice, PlayerStat::B_Power, D_AGILITY), IsEmpty());
    EXPECT_THAT(Growth::TrainedStats(false, choice, PlayerStat::Max, Max), IsEmpty());
    EXPECT_THAT(Growth::TrainedStats(false, random, PlayerStat::B_Power, B_Impact), IsEmpty()) << "choosing costs";
}

TEST_F(GrowthRules, GivenCardsYieldWhatTheirExactRowsSay) {
    MyClubTrainerTBL::Inst().LoadText("1,60,0,10,20,0,100\n2,70,0,5,8,0,50\n");
    MyClubMentoringTBL::Inst().LoadText("1,60,150\n2,70,40\n");
    MyClubSkillChangeTBL::Inst().LoadText("1,1,5\n2,1,5\n");
    const Growth::GivenCard cards[] = {{1, 60, 1}, {2, 70, 2}, {1, 61, 1}};
    auto points = Growth::TrainingPointsFor(cards, 0.15);
    EXPECT_THAT((std::array{points.minTP, points.maxTP, points.addMinTP, points.addMaxTP, points.money}),
                ElementsAre(15, 28, 17, 32, 150));
    EXPECT_EQ(Growth::TrainingPointsFor(cards, 0).addMaxTP, 0);
    EXPECT_EQ(Growth::SkillPointsFor(cards, 10), 170);
}

TEST_F(GrowthRules, APortionOfExperienceRoundsHalvesToTheEven) {
    auto card = Grower();
    PlayerExpTBL::Inst().LoadText(Format("{0},25,27{1}\n", PlayerMyClubTBL::GetData(card->cardTID())->expTID, [] {
        std::string rest;
        for (int i = 2; i < PlayerExpData::colCount; ++i) rest += ",0";
        return rest;
    }()));
    const MyClubEXPIncreaseData half{.value = 50};
    EXPECT_EQ(Utility::GetUseTP(*card, half), 12);
    card->myClubInfo->training.Build(13, 1);
    EXPECT_EQ(Utility::GetUseTP(*card, half), 14);
    EXPECT_FLOAT_EQ(Utility::GetNextExpRate(*card, half), 1);
}

TEST_F(GrowthRules, TheFirstTypeWithExactlyHisKindsIsHisUpgrade) {
    KeepDesigns([](auto& design) { return design.cardKindTID != brass; });
    auto card = Grower();
    const int kind = Utility::GetUpgradeMakePlayers(*card).at(0)->cardKindTID;
    MyClubPromoteTypeTBL::Inst().LoadText(Format("7,{0}\n7,99\n8,98\n9,{0}\n4,{0}\n", kind));
    EXPECT_EQ(Utility::GetPromoteTypeTID(*card), 9);
    MyClubPromoteTBL::Inst().LoadText("9,1,1,0,0,1,6,0\n9,1,1,0,0,1,5,7\n9,2,2,0,0,1,5,7\n");
    EXPECT_THAT(MyClubPromoteTBL::GetKindList(9), ElementsAre(5));
    EXPECT_EQ(Utility::GetPromoteTypeTID(*GrowerWithoutBetterCards()), 0);
}

constexpr int practiceCoach = 7;  // a kind of card that nobody owns

TEST_F(GrowthRules, EveryCardOfTheLeagueHasTheRowsThatItCanReach) {
    for (auto& design : PlayerTBL::GetDatas()) {
        if (design.cardKindTID == practiceCoach) continue;
        SCOPED_TRACE(design.cardTID);
        auto card = PlayerFactory::BuildNewCard(design.cardTID);
        const int kind = design.cardKindTID;
        for (int skills = 0; skills <= Attributes::maxCount; ++skills) {
            const Growth::GivenCard given{kind, card->baseOverall(), skills};
            EXPECT_TRUE(Growth::YieldsTrainingPoints(given) && Growth::YieldsSkillPoints(given));
        }
        Training training(design.cardTID, kind);
        for (; !training.isTrainingMax(); ++training.count) EXPECT_GT(training.maxExp(), 0);
        EXPECT_TRUE(MyClubCardTreeTBL::GetData(design.cardClassTID));

        ASSERT_EQ(training.isGrowing(), training.isAbleUpgrade());
        const size_t better = size_t(training.isGrowing()) + !PlayerDefineKindTBL::GetData(kind)->isUpgradeMake;
        const bool isChoice = better > 1;
        EXPECT_EQ(Growth::IsUniqueUpgradeOffered(design), isChoice);
        for (int way : {MyClubPromoteData::normal, MyClubPromoteData::unique}) {
            auto outcomes = Growth::UpgradeOutcomes(design, way);
            EXPECT_EQ(outcomes.size(), way == MyClubPromoteData::normal || isChoice ? better : 0);
            int64_t odds = 0;
            for (auto outcome : outcomes) {
                auto better = Growth::UpgradedDesign(design, outcome->growCardKindTID);
                EXPECT_EQ(better->cardClassTID, outcome->classTID);
                EXPECT_GT(PlayerFactory::BuildNewCard(better->cardTID)->baseOverall(), card->baseOverall());
                EXPECT_GT(Training(better->cardTID, better->cardKindTID).maxCount(), training.maxCount())
                    << "what the upgrade takes can be trained again";
                odds += outcome->getProb;
            }
            EXPECT_EQ(odds, outcomes.empty() ? 0 : Odds::certain);
        }
    }
}

TEST_F(GrowthRules, EveryKindHasTheRowsOfAllItsLevels) {
    for (auto& row : PlayerDefineKindTBL::GetDatas()) {
        if (row.tID == practiceCoach) continue;
        const int kind = row.tID, most = Enhance(kind).maxCount();
        for (int level = 0; level < most; ++level) {
            SCOPED_TRACE(Format("kind {0}, level {1}", kind, level));
            EXPECT_TRUE(MyClubEnhanceCostTBL::GetData(kind, level) && MyClubEnhanceShieldCostTBL::GetData(kind, level));
            EXPECT_TRUE(MyClubEnhanceEffectTBL::GetData(kind, level + 1));
            EXPECT_TRUE(MyClubEnhanceCardResourceTBL::GetData(kind, level + 1));
            for (int material = 0; material <= most; ++material) {
                EXPECT_TRUE(MyClubEnhanceProbTBL::GetData(kind, level, material));
                EXPECT_TRUE(MyClubEnhanceBonusProbTBL::GetData(kind, level, material));
            }
        }
        for (auto& skill : MyClubPlayerSkillListTBL::GetDatas()) {
            EXPECT_GT(MyClubAuctionSkillBasicPriceTBL::GetPrice(skill.grade), 0) << skill.tID;
            if (skill.isMaxLevel()) continue;
            EXPECT_TRUE(Growth::NextLesson(kind, skill.tID)) << skill.tID;
            EXPECT_EQ(MyClubPlayerSkillListTBL::GetData(skill.nextLevelTID)->level, skill.level + 1);
        }
    }
}

TEST_F(GrowthRules, EverySkillRaisesRatingsThatItsBearersUse) {
    for (bool isPitcher : {false, true}) {
        auto used = Growth::TrainedStats(isPitcher, MyClubTrainingData::random, PlayerStat::Max, PlayerDetailStat::Max);
        for (auto stat : used) EXPECT_GT(MyClubTrainingStatTBL::GetString(stat), 0);
        auto skills = Growth::StartingSkills(isPitcher);
        EXPECT_GE(skills.size(), size_t(Attributes::maxCount));
        for (auto skill : skills)
            for (auto& added : skill->addStat)
                EXPECT_TRUE(!added.isValid() || std::ranges::count(used, added.addStatData.statType)) << skill->tID;
    }
}
}  // namespace
