#include <gmock/gmock.h>

#include "cards/growth/UpgradeTables.h"
#include "cards/utility/StatUtility.h"
#include "club/growth/results/MyClubPromoteSkillLevelUpBoxUI.h"
#include "club/growth/results/PlayerTrainingResetResultBoxUI.h"
#include "club/growth/results/PlayerTrainingResultEffectBoxUI.h"
#include "club/growth/skills/PlayerDetailMentoringUI.h"
#include "club/growth/training/PlayerDetailPromoteUI.h"
#include "club/growth/upgrade/PlayerDetailUpgradeBoxUI.h"
#include "facts/club/MyClubManager.h"
#include "foundation/AppString.h"
#include "runtime/ui/Selectable.h"
#include "tests/club/growth/Growth.h"
#include "tests/ui/Shown.h"

using testing::ElementsAre;
using testing::HasSubstr;
using testing::IsEmpty;
using testing::Not;

namespace {
struct GrowthScreens : WithGrowth {
    void SetUp() override {
        WithGrowth::SetUp();
        AppString::Initialize();
        MainUI::SettingMessageBoxUI();
        card = Grower();
    }
    ~GrowthScreens() override { Stage::Clear(); }

    Ref<PlayerDetailPromoteUI> TrainingPage() {
        auto page = UIBase::MakeUI<PlayerDetailPromoteUI>(&MainUI::Layer(1), {"PlayerDetail", "PlayerDetailPromoteUI"});
        page->onExpUp = [this](auto) { asked.push_back("exp"); };
        page->onTraining = [this](auto, int type, PlayerStat stat, PlayerDetailStat detail) {
            asked.push_back(Format("train {0} {1} {2}", type, stat, detail));
        };
        page->onClickMove = [this](MyClubSubSceneType to) { asked.push_back(NameOf(to)); };
        page->Apply(card);
        return page;
    }
    Ref<PlayerDetailMentoringUI> SkillPage(bool isMine = true) {
        auto page =
            UIBase::MakeUI<PlayerDetailMentoringUI>(&MainUI::Layer(1), {"PlayerDetail", "PlayerDetailMentoringUI"});
        page->onClickSkillLevelUp = [this](int slot) { asked.push_back(Format("skill {0}", slot)); };
        page->Apply(card, isMine);
        return page;
    }

    // The button of that name, or the one in a row of that name. False when it is disabled.
    static bool Tap(const std::string& name) {
        for (auto& button : Stage::All<Button>()) {
            if (!button->isShown() || (button->object().name != name && button->object().parent()->name != name))
                continue;
            if (!button->isInteractable()) return false;
            button->Click();
            return true;
        }
        ADD_FAILURE() << "no button " << name;
        return false;
    }
    static void Own(MoneyType type, int64_t amount) { UserInfo::Inst().accountMoney.SetValue(type, amount); }
    static void Pass(float seconds) {
        for (float passed = 0; passed < seconds; passed += 0.1f) Stage::Frame(0.1);
    }

    Shared<PlayerBase> card;
    std::vector<std::string> asked;
};

TEST_F(GrowthScreens, ExperienceTakesExactlyItsPriceOrLeadsToMorePoints) {
    TrainingPage();
    const int price = MyClub::Utility::GetUseTP(*card);
    for (int owned : {price - 1, price}) {
        Own(MoneyType::MyClubTP, owned);
        EXPECT_FALSE(Tap("button_Training"));
        Tap("button_Exp");
        Tap("button_Action");
    }
    EXPECT_THAT(asked, ElementsAre("PromoteChange", "exp"));
}

TEST_F(GrowthScreens, AChosenDetailMustBePaidWhole) {
    card->myClubInfo->training.AddExp(9999);
    TrainingPage();
    Own(MoneyType::Gold, 499);
    Tap("button_Training");
    EXPECT_FALSE(Tap("Stat1"));
    EXPECT_FALSE(Tap("button_Ok"));
    Tap("Choice");
    EXPECT_FALSE(Tap("button_Ok"));
    for (auto* name : {"Stat1", "Detail1", "button_Ok"}) Tap(name);
    Tap("ok");
    EXPECT_THAT(Shown(), HasSubstr("haven't got enough"));
    EXPECT_THAT(asked, IsEmpty());
    Tap("ok");

    Own(MoneyType::Gold, 500);
    Tap("button_Ok");
    Tap("ok");
    EXPECT_THAT(asked, ElementsAre("train 2 B_Power B_FollowSwing"));
}

TEST_F(GrowthScreens, ARandomTrainingForgetsWhatWasChosen) {
    card->myClubInfo->training.AddExp(9999);
    TrainingPage();
    for (auto* name : {"button_Training", "Choice", "Stat1", "Detail1", "Random", "button_Ok"}) Tap(name);
    EXPECT_THAT(asked, IsEmpty());
    Tap("ok");
    EXPECT_THAT(asked, ElementsAre("train 1 Max Max"));
}

TEST_F(GrowthScreens, TheResultNamesWhatMoreTrainingsBring) {
    const int missing = MyClub::Utility::TrainingsToNextOverall(*card), before = card->overall();
    PlayerTrainingResultEffectBoxUI::Open(card, card, PlayerDetailStat::B_Impact);
    EXPECT_THAT(Shown(), HasSubstr("nearer to his upgrade")) << "his few trainings don't make him better by one";
    StatUnit work;
    for (int i = 0; i < missing; ++i) {
        const PlayerStat rating = MyClub::Growth::MainStats(false).at(size_t(i / 2));
        work.Add(Manage::Utility::GetDetailStatByStat(rating, i % 2), 1);
    }
    card->MyClubAddStat(MyClub::PlayerStatus::Training, work);
    EXPECT_EQ(card->overall(), before + 1);
}

TEST_F(GrowthScreens, ACardWithoutABetterOneShowsNeitherTheLastTreeNorAnUpgrade) {
    card->myClubInfo->training.SetCount(99);
    auto page = TrainingPage();
    const std::string title = MyClub::Utility::GetUpgradablePlayer(*card)->playerData()->titleName;
    EXPECT_THAT(Shown(), testing::AllOf(HasSubstr(title), HasSubstr("(+"), HasSubstr("ready for his upgrade")));

    auto plain = GrowerWithoutBetterCards();
    plain->myClubInfo->training.SetCount(99);
    page->Apply(plain);
    EXPECT_THAT(Shown(), testing::AllOf(Not(HasSubstr(title)), Not(HasSubstr("Upgrade\n"))));
    EXPECT_FALSE(PlayerDetailUpgradeBoxUI::Open(plain, {}));
}

TEST_F(GrowthScreens, TrainingIsForHisUpgradeWhereHeHasOne) {
    const int upgraded = MyClub::Utility::OverallUpgraded(*card);
    EXPECT_GT(upgraded, card->overall());
    auto page = TrainingPage();
    EXPECT_THAT(Shown(), HasSubstr(Format("his upgrade: overall {0} or more", upgraded)));
    page->Apply(GrowerWithoutBetterCards());
    EXPECT_THAT(Shown(), HasSubstr("Fully trained, his overall is about"));
}

TEST_F(GrowthScreens, AnUpgradeThatTakesMoreThanItGivesSaysSo) {
    card->myClubInfo->training.SetCount(99);
    EXPECT_TRUE(MyClub::Utility::GainsByUpgrade(*card));
    StatUnit work;
    work.Set(40);
    card->MyClubAddStat(MyClub::PlayerStatus::Training, work);
    EXPECT_FALSE(MyClub::Utility::GainsByUpgrade(*card));
    PlayerDetailUpgradeBoxUI::Open(card, {});
    EXPECT_THAT(Shown(), testing::AllOf(HasSubstr("(-"), Not(HasSubstr("(+"))));
    TrainingPage();
    EXPECT_THAT(Shown(), HasSubstr("worse at first"));
}

TEST_F(GrowthScreens, AnUpgradeIsMeasuredWithTheClubsHelpOnBothSides) {
    constexpr int help = 9;
    StatUnit coach;
    coach.Set(help);
    card->MyClubAddStat(MyClub::PlayerStatus::HeadCoach, coach);
    card->myClubInfo->training.SetCount(99);
    PlayerDetailUpgradeBoxUI::Open(card, {});
    const auto better = MyClub::Utility::GetUpgradablePlayer(*card);
    EXPECT_THAT(Shown(), HasSubstr(Format("At least {0} (+{1})", better->baseOverall() + help,
                                          better->baseOverall() - card->baseOverall())));
}

TEST_F(GrowthScreens, TheUniqueUpgradeIsOfferedOnlyWithOtherOddsAndMarksThem) {
    auto onOk = [this](int type) { asked.push_back(Format("upgrade {0}", type)); };
    MyClubPromoteTBL::Inst().LoadText(Format("{0},{1},1,0,0,202,5,100000000\n{0},{1},2,1,70,202,5,100000000\n",
                                             MyClub::Utility::GetPromoteTypeTID(*card), card->cardKindTID()));
    PlayerDetailUpgradeBoxUI::Open(card, onOk);
    EXPECT_FALSE(Tap("Unique"));

    MyClubPromoteTBL::Inst().LoadText(
        Format("{0},{1},1,0,0,202,5,95001000\n{0},{1},1,0,0,203,6,4999000\n"
               "{0},{1},2,1,70,203,6,100000000\n{0},{1},2,1,70,202,5,0\n",
               MyClub::Utility::GetPromoteTypeTID(*card), card->cardKindTID()));
    PlayerDetailUpgradeBoxUI::Open(card, onOk);
    EXPECT_THAT(Shown(), testing::AllOf(HasSubstr("Free"), HasSubstr("\n5.00%"), HasSubstr("95.00%")));
    Tap("Normal");
    EXPECT_FALSE(Tap("button_Ok"));
    Tap("Unique");
    EXPECT_THAT(Shown(), testing::AllOf(HasSubstr("▲"), HasSubstr("100.00%"), HasSubstr("Not possible")));
    Tap("button_Ok");
    EXPECT_THAT(asked, ElementsAre("upgrade 2"));
}

TEST_F(GrowthScreens, OnlyAnOwnSkillBelowItsLastLevelIsRaisedAndOnlyWithThePoints) {
    const MyClub::Attribute skills[] = {{0, 18}, {1, 21}};
    card->myClubInfo->SetAttribute(skills);
    Own(MoneyType::MyClubSP, 19);
    auto page = SkillPage(false);
    EXPECT_FALSE(Tap("Skill1"));
    EXPECT_THAT(Shown(), testing::Not(HasSubstr("→")));
    page->Apply(card, true);
    EXPECT_THAT(Shown(), HasSubstr("+1 → +3"));
    EXPECT_FALSE(Tap("Skill0"));
    EXPECT_FALSE(Tap("Skill2"));
    Tap("Skill1");
    EXPECT_THAT(Shown(), HasSubstr("Too few"));
    EXPECT_FALSE(Tap("button_LevelUp"));

    Own(MoneyType::MyClubSP, 20);
    page->RefreshSP();
    EXPECT_FALSE(Tap("button_LevelUp"));
    Tap("Skill1");
    Tap("button_LevelUp");
    Tap("ok");
    EXPECT_THAT(asked, ElementsAre("skill 1"));
    Tap("Skill1");
    EXPECT_FALSE(Tap("button_LevelUp"));
}

TEST_F(GrowthScreens, ALessonShowsTheLevelBeforeOnlyWhenItHasRisen) {
    auto& roster = *DataCenter::Inst::myClubMgr->roster;
    roster.ResetInvenMaxCount(1);
    roster.BuildToInven(7, card->cardTID());
    roster.FindCard(7)->MyClubInfoInit();
    roster.FindCard(7)->myClubInfo->attribute.Build(1, 24);
    MyClubPromoteSkillLevelUpBoxUI::Open({7, 1, true});
    EXPECT_THAT(Shown(), HasSubstr("Level\n3\n4\nImpact\n+5\n+7\n"));
    MyClubPromoteSkillLevelUpBoxUI::Open({7, 1, false});
    EXPECT_THAT(Shown(), HasSubstr("Level\n4\n4\nImpact\n+7\n+7\n"));
    EXPECT_FALSE(MyClubPromoteSkillLevelUpBoxUI::Open({7, 3, true}));
    EXPECT_FALSE(MyClubPromoteSkillLevelUpBoxUI::Open({8, 1, true}));
}

TEST_F(GrowthScreens, AShowHoldsThePlayerOnlyUntilItsResultIsThere) {
    const std::function<Ref<UIBase>()> shows[] = {
        [&] { return PlayerTrainingResultEffectBoxUI::Open(card, card, PlayerDetailStat::B_Impact); },
        [&] { return PlayerTrainingResultEffectBoxUI::Open(card, card); },
        [&] { return PlayerTrainingResetResultBoxUI::Open(card, card); }};
    for (auto& open : shows) {
        auto box = open();
        Pass(0.2f);
        EXPECT_TRUE(MainUI::Shuts());
        EXPECT_TRUE(box->isActive());
        Pass(1);
        Tap("button_Ok");
        EXPECT_FALSE(box->isActive());
    }
}
}  // namespace
