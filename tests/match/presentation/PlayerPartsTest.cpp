#include <gtest/gtest.h>

#include "cards/tables/PlayerTBL.h"
#include "cards/tables/UniformListTBL.h"
#include "foundation/resources/Resource.h"
#include "foundation/tables/TableRegister.h"
#include "match/presentation/players/PartsItemTables.h"
#include "match/presentation/players/PartsSource.h"
#include "match/presentation/players/PlayerModel.h"
#include "runtime/body/Rig.h"
#include "runtime/draw/Material.h"
#include "runtime/draw/RenderScene.h"
#include "runtime/draw/Texture.h"

namespace {
struct Dressing : testing::Test {
    Dressing() {
        for (ITable* table : TableRegister::Known()) table->Initialize();
    }
    ~Dressing() override {
        Stage::Clear();
        Resource::CacheManager::Clear();
    }

    static const PlayerData& CardWith(auto has) {
        auto cards = PlayerTBL::GetDatas();
        return *std::ranges::find_if(cards, [&](auto& card) { return has(*PlayerPartsTBL::GetData(card.cardTID)); });
    }
    void Dress(const PlayerData& card, Engine::E_PLAYER_POSITION role, bool isLeft = false) {
        model.Setting(nullptr, card.playerTID, card.cardTID, 10 * card.teamGroupTID + 1, isLeft, role);
    }
    // Hands, and all that belongs to a role.
    std::string Worn() const {
        std::string worn;
        for (auto& kind : InfoOf<partsType>().members)
            if (kind.value >= +partsType::handL && model.parts.IsActive(partsType(kind.value))) worn += kind.name + " ";
        return worn;
    }
    bool Shows(std::string_view mesh) const {
        return std::ranges::any_of(model.rig->object().children(),
                                   [&](auto& part) { return part->name == mesh && part->Active(); });
    }

    PlayerModel model;
};
}  // namespace

TEST_F(Dressing, EachRoleHasItsGearOnTheRightSide) {
    using namespace Engine;
    const PlayerData& card = CardWith([](const PlayerPartsData& row) {
        return row.batter.footGuardL && !row.batter.armGuardL && !row.batter.elbowGuardL &&
               row.type_helmet == helmetType::normal;
    });
    struct Case {
        E_PLAYER_POSITION role;
        bool isLeft;
        std::string worn;
    };
    for (const Case& each :
         std::vector<Case>{{ePP_BATTER, false, "b_helmet b_batL b_footGuardL b_batter_gloveL b_batter_gloveR "},
                           {ePP_BATTER, true, "b_helmet b_batR b_footGuardR b_batter_gloveL b_batter_gloveR "},
                           {ePP_RUNNER_2B, false, "handL handR b_helmet "},
                           {ePP_P, false, "handR d_cap d_pitcher_gloveL "},
                           {ePP_1B, true, "handL d_cap d_firstBase_gloveR "},
                           {ePP_CF, false, "handR d_cap d_outfield_gloveL "},
                           {ePP_C, true, "handR c_helmet c_body c_footGuard c_glove "},
                           {ePP_COACH_1B, false, "handL handR d_cap "},
                           {ePP_NONE, false, ""}}) {
        Dress(card, each.role, each.isLeft);
        EXPECT_EQ(Worn(), each.worn) << NameOf(each.role);
    }

    Dress(card, ePP_BATTER, true);
    EXPECT_TRUE(Shows("Helmet_Right") && !Shows("Helmet_Left")) << "the flap faces the pitcher";
    model.parts.BothHandEquip(true);
    EXPECT_EQ(Worn(), "b_helmet b_footGuardR b_batter_gloveL b_batter_gloveR ");
    model.parts.ExceptActiveParts_Camera(ePP_C, false, false);
    EXPECT_TRUE(!Shows("Cleats") && Worn().empty() && !model.parts.IsActive(partsType::pants));
}

TEST_F(Dressing, NobodyInTheLeagueLacksALimbOrHisTrousers) {
    using enum partsType;
    std::vector<PartsSource> everybody;
    for (const PlayerData& card : PlayerTBL::GetDatas())
        for (int kit : {0, 1}) everybody.emplace_back(card.playerTID, card.cardTID, 10 * card.teamGroupTID + kit);
    for (int umpire = 0; umpire < 4; ++umpire)
        everybody.push_back(PartsSource::Umpire(Engine::E_PLAYER_POSITION(+Engine::ePP_JUDGE_H + umpire)));
    for (const PartsSource& src : everybody) {
        for (partsType kind : {face, body, spike, armL, armR, handL, handR, d_cap, b_batL, c_glove})
            ASSERT_EQ(PartsItemTBL::GetData(src.GetPartsID(kind))->type, kind) << src.player->TID;
        ASSERT_GT(std::max(src.GetPartsID(pants), src.GetPantsPartsID(pantsVar::off)), 0);
        ASSERT_GT(std::max(src.GetPartsID(b_helmet), src.GetHelmetPartsID(helmetVar::right)), 0);
    }
}

TEST_F(Dressing, HeIsOneThingToDrawWithHisOwnNameNumberAndSkin) {
    const PlayerData& card = *std::ranges::find(PlayerTBL::GetDatas(), 5, &PlayerData::skin);  // no item has that skin
    Dress(card, Engine::ePP_SS);
    RenderScene scene;
    model.rig->AddTo(scene);
    ASSERT_EQ(scene.things.size(), 1u);
    const Material& material = *scene.things[0].material;
    EXPECT_EQ(material.GetTexture("_SubTex1")->name, std::to_string(card.backNO));
    EXPECT_TRUE(material.GetTexture("_SubTex2")->name.starts_with(card.backName[0]));
    EXPECT_TRUE(material.GetTexture("_MainTex")->name.ends_with("Kit_" + std::to_string(10 * card.teamGroupTID + 1)));
    EXPECT_NE(material.GetTexture("_VarTex1")->name.find("Face_5"), std::string::npos);
    const Mesh& mesh = *scene.things[0].mesh;
    EXPECT_TRUE(std::ranges::any_of(mesh.vertices, [](auto& corner) { return (corner.color & 0xFFFFFF) == 0x416199; }));

    size_t withCap = mesh.indices.size();
    model.parts.ActiveParts(partsType::d_cap, false);
    model.rig->AddTo(scene);
    EXPECT_LT(mesh.indices.size(), withCap);
    EXPECT_LT(mesh.coarse->indices.size(), mesh.indices.size() / 3);
}

TEST_F(Dressing, WithoutRowsHeIsBareAndNothingFails) {
    model.Setting(nullptr, 0, 999, 10, false, Engine::ePP_BATTER);
    model.parts.BothHandEquip(false);
    RenderScene scene;
    model.rig->AddTo(scene);
    EXPECT_TRUE(scene.things.empty());
    EXPECT_TRUE(model.biped.FindBone("R_Hand_throw"));
}

TEST_F(Dressing, OlderMaterialFilesLackTheFourthSlot) {
    std::string row = "7,cap,0,Cap,1,Part,Player,a,b,c,d,e,f,g,1,2,3,4,5,6,7";
    for (int i = 0; i < 18; ++i) row += ",0";
    ASSERT_TRUE(PartsMaterialTBL::Inst().LoadText(row + "\n"));
    const PartsMaterialData& read = PartsMaterialTBL::GetDatas()[0];
    EXPECT_EQ(read.textures, (std::array<std::string, 8>{"a", "b", "c", "", "d", "e", "f", "g"}));
    EXPECT_EQ(read.colors, (std::array{1, 2, 3, 0, 4, 5, 6, 7}));
}
