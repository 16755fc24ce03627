#include "cards/PlayerBase.h"
#include "foundation/resources/Resource.h"
#include "match/flow/Instance.h"
#include "match/flow/loading/RescAsyncLoader.h"
#include "match/presentation/players/FieldCast.h"
#include "match/presentation/players/FormerPartsTables.h"
#include "match/presentation/players/PartsItemTables.h"
#include "match/presentation/players/PartsLoaders.h"
#include "match/presentation/players/PlayerModel.h"
#include "match/presentation/players/ResourceCaching.h"
#include "runtime/base/Clock.h"
#include "runtime/object/Stage.h"
#include "tests/match/MatchFixture.h"

using namespace ResourceCaching;

namespace {
struct PartsLoading : MatchTest {
    ~PartsLoading() override { Resource::CacheManager::Clear(); }

    static auto Cached() { return std::pair(Resource::MeshTable().Count(), Resource::TextureTable().Count()); }
    static bool Has(const PartsItemSRCs& src, partsType kind) {
        return std::ranges::any_of(src.list, [&](int tid) { return PartsItemTBL::GetData(tid)->type == kind; });
    }
};
}  // namespace

TEST_F(PartsLoading, AfterLoadingAnybodyCanComeInWithoutLoadingMore) {
    Stage::Create("Cast").Add<FieldCast>();
    game.emplace(Match::Exhibition{.seed = 3});
    const auto loaded = Cached();
    for (auto& team : Match::Instance::dataMgr->teamMgr.gameTeams)
        for (auto& card : team->players)
            PlayerModel().Setting(nullptr, card->playerTID(), card->cardTID(), team->uniformTID(), false,
                                  Engine::ePP_C);
    EXPECT_EQ(Cached(), loaded);
}

TEST_F(PartsLoading, ACardsListsHoldOnlyWhatHisTradeWears) {
    using enum partsType;
    const auto team = Match::Exhibition{.seed = 3}.Describe()->teamMgr.homeTeam();
    const int card = team->players[0]->cardTID(), kit = team->uniformTID();
    const auto batter = PartsItemBatterSRCs(card, kit), pitcher = PartsItemPitcherSRCs(card, kit);
    EXPECT_TRUE(Has(batter, face) && Has(batter, b_batL) && !Has(batter, d_cap) && !Has(batter, handL));
    EXPECT_TRUE(Has(pitcher, d_pitcher_gloveR) && !Has(pitcher, b_helmet) && !Has(pitcher, d_infield_gloveL));
    EXPECT_TRUE(Has(PartsItemActorSRCs(card, kit), c_glove));
    EXPECT_TRUE(PartsItemBatterSRCs(card, -1).list.empty());
    EXPECT_FALSE(Has(PartsItemPitcherSRCs(-1, kit), face));
    EXPECT_EQ(PartsRTTxNameSRCs(card, kit).list.size(), 1u);
    EXPECT_TRUE(PartsRTTxNumberSRCs(-1, kit).list.empty());

    team->players = {team->players[0], {}, team->players[0]};
    EXPECT_EQ(PartsItemTeamSRCs(*team).list, PartsItemActorSRCs(card, kit).list) << "nothing twice";
    EXPECT_EQ(PartsRTTxNumberSRCs(*team).list, PartsRTTxNumberSRCs(card, kit).list);
}

TEST_F(PartsLoading, ALoaderGoesOnWhereItWasUntilItGetsAnotherList) {
    static std::string written;
    auto write = [](const std::string& text, const std::string&) { return written += text; };
    const PartsRTTxSRCs away{{"a", "b", "c"}, "", write}, home{{"X", "Y"}, "", write};
    PartsRTTxResc builder;
    auto build = [&](const PartsRTTxSRCs& src, int count) {
        builder.Build(src, count);
        return std::exchange(written, "");
    };
    EXPECT_EQ(build(away, -1), "");
    EXPECT_EQ(build(away, 2), "ab");
    EXPECT_EQ(build(away, 2), "c");
    EXPECT_EQ(build(away, 2), "");
    EXPECT_EQ(build(home, 1), "X");
    EXPECT_EQ(build(away, INT_MAX), "abc");
}

TEST_F(PartsLoading, AStepThatIsNotThroughHoldsTheBarBack) {
    Match::RescAsyncLoader loader(Stage::Create("Cast").Add<FieldCast>());
    int tries = 0;
    loader.AddResc(Match::RescType::Stadium, [&] { return ++tries == 3; });
    for (int i = 0; i < 3; ++i) loader.AddResc(Match::RescType::Player, [] { return true; });
    loader.Loading();
    std::vector<int> percents;
    while (!loader.isDone && percents.size() < 20) {
        Stage::Frame(Clock::step);
        percents.push_back(int(std::lround(100 * loader.loadRatio())));
    }
    EXPECT_EQ(percents, (std::vector{20, 20, 40, 60, 80, 100, 100, 100}));
}

TEST(PartsTables, OnlyAFaceIsASpecialFace) {
    EXPECT_TRUE((PartsItemData{.type = partsType::face, .resource = "Face_Real_7"}).isSpecialFace());
    EXPECT_FALSE((PartsItemData{.type = partsType::face, .resource = "Face_Square"}).isSpecialFace());
    EXPECT_FALSE((PartsItemData{.type = partsType::hair, .resource = "Face_Real_7"}).isSpecialFace());
}

TEST(PartsTables, TheFormerLayoutsAreReadToTheirLastColumn) {
    auto numbered = [](int columns) {
        std::string row = "0";
        for (int i = 1; i < columns; ++i) row += "," + std::to_string(i);
        return row + "\n";
    };
    ASSERT_TRUE(TeamUniformTBL::Inst().LoadText(numbered(37)));
    auto kit = TeamUniformTBL::GetData(0);
    EXPECT_EQ(std::tuple(kit->gladiatorHelmetL, kit->fontType, kit->szPreview), std::tuple(12, "25", "36"));
    ASSERT_TRUE(PlayerDefinePartsItemTBL::Inst().LoadText(numbered(47)));
    auto item = PlayerDefinePartsItemTBL::GetData(0);
    EXPECT_EQ(std::pair(item->option[1].nMaterialCount, item->option[2].surfaces[1].nColor), std::pair(20, 46));
    TeamUniformTBL::Inst().Destroy();
    PlayerDefinePartsItemTBL::Inst().Destroy();
}
