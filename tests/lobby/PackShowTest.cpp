#include <gmock/gmock.h>
#include <gtest/gtest.h>

#include <set>

#include "cards/PlayerFactory.h"
#include "facts/club/BuffManager.h"
#include "facts/club/MyClubCreateTeamLineupTBL.h"
#include "facts/club/MyClubManager.h"
#include "facts/club/NewClubCard.h"
#include "facts/match/RosterFactory.h"
#include "foundation/app/DataCenter.h"
#include "foundation/base/SceneChangeSubject.h"
#include "foundation/tables/AppTables.h"
#include "lobby/shop/packs/CardOpenFX_N.h"
#include "lobby/shop/packs/Director.h"
#include "lobby/shop/packs/ShopPackageOpenBoxUI.h"
#include "runtime/asset/Assets.h"
#include "runtime/ui/Image.h"
#include "runtime/ui/Selectable.h"
#include "runtime/ui/Text.h"
#include "runtime/video/VideoPlayer.h"
#include "runtime/world/World.h"
#include "tests/Walk.h"
#include "tests/protocol/Told.h"
#include "ui/MainUI.h"

using Shop::CardOpenStep;

namespace {
struct PackShowTest : testing::Test {
    PackShowTest() {
        AppTables::Initialize();
        DataCenter::Inst::buffMgr = MakeShared<BuffManager>();
    }
    ~PackShowTest() override {
        DataCenter::Inst::buffMgr = {};
        CardOpenFX_N::Destroy();
        Stage::Clear();
    }

    static Shop::Cards Stars() {
        Shop::Cards stars;
        for (const PlayerData& design : PlayerTBL::GetDatas())
            if (auto card = PlayerFactory::BuildNewCard(design.cardTID); Shop::Director::IsDirectingCard(*card))
                stars.push_back(card);
        return stars;
    }
    static Ref<CardOpenFX_N> show() { return CardOpenFX_N::instance(); }
    static void Pass(float seconds) {
        for (int i = 0; i < int(seconds * 50); ++i) Stage::Frame(0.02);
    }
    static void Tap(std::string_view panel) { show()->object().FindBelow(panel)->GetBelow<Button>()->Click(); }
    static void TearOpen() {
        Pass(1);
        Tap("PackStart");
    }
    static void LoseTheFilm() { show()->object().GetBelow<VideoPlayer>()->clip = nullptr; }
};
}  // namespace

TEST_F(PackShowTest, EveryStarHasHisFiveShots) {
    for (auto& card : Stars())
        for (bool isLeft : {false, true})
            for (int shot = 1; shot <= 5; ++shot) {
                auto row = LotteryEffectListTBL::GetData(shot, card->isPitcher(), isLeft, false, +card->pitcherHand());
                ASSERT_TRUE(row) << card->cardTID() << " shot " << shot;
                EXPECT_TRUE(Assets::Read("Player/Motion/" + row->animationName + ".motion")) << row->animationName;
            }
}

TEST_F(PackShowTest, EachShotOfTheFilmRoomHasItsMotion) {
    for (auto& row : LotteryEffectListTBL::GetDatas())
        EXPECT_TRUE(Assets::Read("Player/Motion/" + row.animationName + ".motion")) << row.animationName;
}

TEST_F(PackShowTest, TheSameStarTwiceIsDressedOnceAndShownTwiceEvenWithoutTheFilm) {
    auto star = Stars().front();
    CardOpenFX_N::Open({star, star});
    LoseTheFilm();
    TearOpen();
    EXPECT_EQ(show()->director->loadPlayerCount(), 1u);
    for (int card = 0; card < 2; ++card) {
        Pass(0.5f);
        ASSERT_EQ(show()->step(), CardOpenStep::Directing);
        for (int shot = 0; shot < 5; ++shot) Tap("PackShots");
        ASSERT_EQ(show()->step(), CardOpenStep::View);
        Tap("PackView");
    }
    EXPECT_EQ(show()->step(), CardOpenStep::Result);
}

TEST_F(PackShowTest, WhoClicksAtOnceStillSeesEveryCard) {
    Shop::Cards cards;  // the best first
    for (int kind : {4, 1, 1, 1, 1}) {
        auto isOfKind = [&](const PlayerData& design) { return design.cardKindTID == kind; };
        cards.push_back(PlayerFactory::BuildNewCard(std::ranges::find_if(PlayerTBL::GetDatas(), isOfKind)->cardTID));
    }
    CardOpenFX_N::Open(cards);
    TearOpen();
    while (show()->step() != CardOpenStep::Result) Pass(0.1f);
    Pass(0.5f);
    Tap("PackResult");
    Pass(0.36f);
    Tap("PackResult");
    EXPECT_TRUE(show()->isActive()) << "some lie face down";
    Pass(1.5f);
    Tap("PackResult");
    EXPECT_FALSE(show()->isActive());
}

TEST_F(PackShowTest, AFullClubIsToldOnlyAfterThePackThatFoundNoRoom) {
    MainUI::SettingMessageBoxUI();
    CardOpenFX_N::SetRemain(Shop::RemainType::Inven);
    for (size_t told : {1, 0}) {
        CardOpenFX_N::Open({Stars().front()});
        show()->ClosePopup();
        EXPECT_EQ(Told().size(), told);
    }
}

TEST_F(PackShowTest, AShowThatIsCutShortGivesBackTheInterfaceAndTheLight) {
    Color ambient = World::ambient;
    SceneObject& layer = MainUI::Layer(1);
    CardOpenFX_N::Open({Stars().front()});
    LoseTheFilm();
    TearOpen();
    Pass(0.5f);
    ASSERT_FALSE(layer.isShown());
    ASSERT_NE(World::ambient, ambient);
    SceneChangeSubject::Inst().NotifyToObservers(1, 0);
    EXPECT_FALSE(show());
    EXPECT_TRUE(layer.isShown());
    EXPECT_EQ(World::ambient, ambient);
    EXPECT_FALSE(CardOpenFX_N::Back());
}

TEST_F(PackShowTest, EachPackHasItsOwnFoilAndFilm) {
    std::vector<int> packs{0};  // a gift
    for (auto& item : ItemTBL::GetDatas())
        if (item.itemEffectType == ItemEffectType::CardPack) packs.push_back(item.TID);
    std::set<const void*> bodies, strips, films;
    for (int pack : packs) {
        CardOpenFX_N::Open({Stars().front()}, pack);
        auto piece = [](std::string_view name) {
            return show()->object().FindBelow("PackStart")->FindBelow(name)->Get<Image>()->GetSprite().get();
        };
        bodies.insert(piece("Body"));
        strips.insert(piece("Strip"));
        films.insert(show()->object().GetBelow<VideoPlayer>()->clip.get());
    }
    for (auto& looks : {bodies, strips, films}) {
        EXPECT_EQ(looks.size(), packs.size());
        EXPECT_FALSE(looks.contains(nullptr));
    }
}

TEST_F(PackShowTest, ACopyOfACardIsSaidToEnhanceIt) {
    DataCenter::Inst::myClubMgr = MakeShared<MyClubManager>();
    auto designs = PlayerTBL::GetDatas();
    auto plain = std::ranges::find_if(designs, [](auto& design) {
        return !Shop::Director::IsDirectingCard(*PlayerFactory::BuildNewCard(design.cardTID));
    });
    for (int cardUID : {1, 2}) {
        auto card = MyClub::BuildMyClubCard(cardUID, plain->cardTID, {});
        CardOpenFX_N::Open({card});
        TearOpen();
        Pass(4);
        const auto said = show()->object().FindBelow("PackResult")->FindBelow("Copy")->Get<Text>()->GetText();
        EXPECT_EQ(said.find(card->name()) != std::string::npos, cardUID == 2) << said;
    }
    DataCenter::Inst::myClubMgr = {};
}

TEST_F(PackShowTest, TheBestCloserIsOfferedTheWeakestBullpenPlaceAndThenTheNextBest) {
    DataCenter::Inst::myClubMgr = MakeShared<MyClubManager>();
    auto& roster = DataCenter::Inst::myClubMgr->roster;
    roster = RosterFactory::BuildRoster_MyClubSelectTeam(MyClubCreateTeamLineupTBL::GetDatas().front().teamTID);
    Shop::Cards closers;
    for (const PlayerData& design : PlayerTBL::GetDatas())
        if (design.mainposition == PlayerPosition::CP && !roster->IsDuplicate(design.playerTID))
            if (auto card = PlayerFactory::BuildNewCard(design.cardTID); !Shop::Director::IsDirectingCard(*card))
                closers.push_back(card);
    std::ranges::sort(closers, {}, [](auto& card) { return card->overall(); });
    const auto second = std::ranges::find_if(
        closers.rbegin(), closers.rend(), [&](auto& card) { return card->playerTID() != closers.back()->playerTID(); });
    Shop::Cards pack;
    for (int uid = 9001; auto& card : {closers.front(), closers.back(), *second})
        pack.push_back(MyClub::BuildMyClubCard(uid++, card->cardTID(), {}));

    CardOpenFX_N::Open(pack);
    TearOpen();
    Pass(5);
    const auto offer = show()->object().FindBelow("PackResult")->FindBelow("Offer");
    for (auto& best : {pack[1], pack[2]}) {
        PlayerList bullpen = roster->GetMainRosterPitchers();
        std::erase_if(bullpen, [](auto& own) { return own->position() == PlayerPosition::SP; });
        const auto weakest = *std::ranges::min_element(bullpen, {}, [](auto& own) { return own->overall(); });
        EXPECT_TRUE(offer->FindBelow("button_PutIn")->Active());
        EXPECT_EQ(offer->FindBelow("Who")->Get<Text>()->GetText(), best->name());
        EXPECT_THAT(offer->FindBelow("Gain")->Get<Text>()->GetText(), testing::EndsWith(weakest->name()));
        ASSERT_TRUE(roster->SwapPlayer(best->cardUID, RosterType::Inven, weakest->cardUID, RosterType::Lineup));
        MyClubManager::cardsChanged.Raise();
        Signal::TellAll();
    }
    EXPECT_FALSE(offer->FindBelow("button_PutIn")->Active()) << "the third is no better";
    DataCenter::Inst::myClubMgr = {};
}

TEST_F(PackShowTest, APackageMergesItsMoneyBehindItsItems) {
    auto tid = [](ItemEffectType type) { return ItemTBL::GetItemTID(type); };
    using enum ItemEffectType;
    auto merged = ShopPackageOpenBoxUI::Filtering(
        {{tid(Cash), 3}, {tid(Gold), 100}, {tid(CardPack), 1}, {tid(Cash), 4}, {tid(Gold), 50}});
    EXPECT_THAT(std::vector<ItemUnit>(merged.begin(), merged.end()),
                testing::ElementsAre(ItemUnit{tid(CardPack), 1}, ItemUnit{tid(Gold), 150}, ItemUnit{tid(Cash), 7}));
}

struct PackShowWalk : Walk {};
TEST_F(PackShowWalk, GoesThroughAllItsSteps) { EXPECT_TRUE(Play("shop/pack-show", "--scene ClubGalleryScene")); }
