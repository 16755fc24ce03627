#include <set>

#include "cards/growth/GrowthRules.h"
#include "cards/growth/MyClubPlayerSkillListTBL.h"
#include "cards/growth/TrainingTables.h"
#include "cardviews/card/PlayerCard.h"
#include "cardviews/detail/PlayerDetailBoxUI.h"
#include "cardviews/detail/PlayerDetailStatUI.h"
#include "cardviews/select/SmallCardListBoxUI.h"
#include "club/condition/MyClubConditionUpBoxUI.h"
#include "club/growth/enhance/MyClubPromoteEnhanceUI.h"
#include "club/growth/training/MyClubPromoteTrainingScene.h"
#include "net/Request.h"
#include "protocol/club/Cards.h"
#include "protocol/packets/CardPackets.h"
#include "tests/club/InClub.h"
#include "tests/protocol/Fresh.h"

using namespace Net::GProtocol;

struct GrowthFresh : Fresh<InClub> {
    using Page = PlayerDetailBoxUI::UIType;

    // There, with an item that lifts him by a step.
    Shared<PlayerBase> TiredPitcher() {
        constexpr int conditionItem = 11;
        liftItem = GiveItem(conditionItem, 1);
        if (!Reload() || !Visit(Place::MainMenu)) return {};
        const PlayerList pitchers = roster().GetMainRosterPitchers();
        return *std::ranges::find(pitchers, ConditionState::Normal, &PlayerBase::conditionState);
    }
    bool IsLifted(const PlayerBase& card) {
        return Until([&] { return card.conditionState() == ConditionState::Good; });
    }
    int liftItem = 0;

    static Ref<PlayerCard_Normal> CardOn(const char* screen, int cardUID) {
        for (auto& card : Driver::FindVisible(screen)->GetAllBelow<PlayerCard_Normal>())
            if (card->isShown() && card->player()->cardUID == cardUID) return card;
        return {};
    }
    static void Pick(const char* screen, int cardUID) {
        if (auto card = CardOn(screen, cardUID)) card->onClickCard.Invoke(card->player());
    }
};

TEST_F(GrowthFresh, WhoeverShowsACardShowsItGrown) {
    constexpr int resetItem = 12;
    ASSERT_TRUE(Found());
    for (auto points : {MoneyType::Gold, MoneyType::MyClubTP, MoneyType::MyClubSP}) SetMoney(points, 1'000'000);
    const int grower = batter(0)->cardUID, copy = Give(batter(0)->cardTID()), item = GiveItem(resetItem, 2);
    store.Run("UPDATE card SET skill1 = ? WHERE uid = ?", MyClub::Growth::StartingSkills(false)[0]->tID, grower);
    ASSERT_TRUE(Reload() && Visit(Place::MainMenu));

    auto at = [](Place place) { return [place] { scene()->ChangeSubScene(place); }; };
    auto train = [=] {
        scene()->ChangeSubScene(Place::PromoteTraining);
        MyClubScene::Current<MyClubPromoteTrainingScene>()->Pick(grower);
    };
    auto reset = [=] {
        scene()->ChangeSubScene(Place::PromoteReset);
        Pick("MyClubPromoteResetSceneUI", grower);
    };
    auto enhance = [=] {
        scene()->ChangeSubScene(Place::PromoteEnhance);
        auto screen = Driver::FindVisible("MyClubPromoteEnhanceUI")->Get<MyClubPromoteEnhanceUI>();
        if (!roster().FindCard(copy)) return;
        screen->ApplyTargetCardUI(roster().FindCard(grower));
        screen->ApplyMaterialCardUI(roster().FindCard(copy));
    };
    auto box = [=](Page page) {
        return [=] {
            PlayerDetailBoxUI::Open({.isMyPlayer = true, .pBase = roster().FindCard(grower), .currType = page});
        };
    };
    const auto leave = at(Place::MainMenu);
    const Case cases[] = {{"his experience is filled", "MyClubPromoteTrainingSceneUI", train, leave,
                           [=] { OnSend_R_MYCLUB_CARD_EXPUP(grower); }},
                          {"he is trained", "PlayerDetailBoxUI", box(Page::Training), PlayerDetailBoxUI::Close,
                           [=] {
                               Request(Net::R_MYCLUB_CARD_TRAINING{grower, MyClubTrainingData::random, +PlayerStat::Max,
                                                                   +PlayerDetailStat::Max});
                           }},
                          {"he has a lesson", "PlayerDetailBoxUI", box(Page::Mentoring), PlayerDetailBoxUI::Close,
                           [=] {
                               Request(Net::R_MYCLUB_CARD_SKILL_LEVELUP{grower, 0});
                           }},
                          {"he is locked", "PlayerDetailBoxUI", box(Page::Stat), PlayerDetailBoxUI::Close,
                           [=] { OnSend_R_MYCLUB_CARD_LOCK(true, {grower}); }},
                          {"his training is undone", "MyClubPromoteResetSceneUI", reset, leave,
                           [=] {
                               Request(Net::R_MYCLUB_CARD_TRAINING_RESET{grower, item});
                           }},
                          {"a spare card is locked", "MyClubPromoteChangeSceneUI", at(Place::PromoteChange), leave,
                           [=] { OnSend_R_MYCLUB_CARD_LOCK(true, {copy}); }},
                          {"it is free again", "MyClubPromoteChangeSceneUI", at(Place::PromoteChange), leave,
                           [=] { OnSend_R_MYCLUB_CARD_LOCK(false, {copy}); }},
                          {"it is used up for him", "MyClubPromoteEnhanceUI", enhance, leave, [=] {
                               Request(Net::R_MYCLUB_CARD_ENHANCE{grower, copy, 0, 0});
                           }}};
    for (auto& each : cases) Check(each);
}

// His box is drawn anew at the same moment.
TEST_F(GrowthFresh, WhoeverIsLiftedJumpsAndSettles) {
    ASSERT_TRUE(Found());
    auto tired = TiredPitcher();
    ASSERT_TRUE(tired);
    auto size = [&] {
        auto cell = Driver::FindVisible(Format("MyClubConditionUpBoxUI/Pitcher{0}", tired->slotIndex()));
        return cell->GetBelow<PlayerCard_Normal>()->object().parent()->Scale().x;
    };
    MyClubConditionUpBoxUI::Open();
    const float atRest = size();
    Pick("MyClubConditionUpBoxUI", tired->cardUID);
    for (auto* name : {"ToGood", "Lift"}) Driver::FindVisible(name)->GetBelow<Button>()->onClick();
    Agree();
    ASSERT_TRUE(IsLifted(*tired));
    Frames(2);
    EXPECT_GT(size(), atRest);
    Frames(30);
    EXPECT_FLOAT_EQ(size(), atRest);
}

TEST_F(GrowthFresh, WhoeverIsLiftedIsOutOfTheChoice) {
    ASSERT_TRUE(Found());
    auto tired = TiredPitcher();
    ASSERT_TRUE(tired);
    const PlayerList offered = roster().GetMainRosterPitchers();
    SmallCardListBoxUI::Open({.selectCount = 1, .isMyPlayer = true, .lstPlayerBase = offered, .selectList = {tired}});
    auto listed = [] {
        std::set<int> cardUIDs;
        for (auto& card : Driver::FindVisible("SmallCardListBoxUI")->GetAllBelow<PlayerCard_Normal>())
            if (card->isShown()) cardUIDs.insert(card->player()->cardUID);
        return cardUIDs;
    };
    auto others = listed();
    ASSERT_EQ(others.size(), offered.size());
    others.erase(tired->cardUID);
    CardOn("SmallCardListBoxUI", tired->cardUID)->onLongPress.Invoke(tired);
    Driver::FindVisible("PlayerDetailStatUI")->Get<PlayerDetailStatUI>()->onClickConditionRecovery(tired, liftItem);
    PlayerDetailBoxUI::Close();  // before the answer has come
    ASSERT_TRUE(IsLifted(*tired));
    Frames(2);
    EXPECT_EQ(listed(), others);
    EXPECT_FALSE(Driver::FindVisible("SmallCardListBoxUI/Take")->Get<Button>()->Interactable());
}
