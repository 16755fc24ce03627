#include <gtest/gtest.h>

#include "presentation/graphics/setters/Graphics_ShadowSetter.h"
#include "runtime/draw/Material.h"
#include "runtime/object/Stage.h"

namespace {
struct ShadowTest : testing::Test {
    void SetUp() override {
        auto shader = MakeShared<Shader>("shadow", "uniform vec4 _MainCol = vec4(1);\n");
        go = &Stage::Create("shadow");
        go->Add<MeshRenderer>()->SetSharedMaterials({MakeShared<Material>(shader)});
        go->SetActive(false);
        shadow = MakeShared<Graphics::ShadowObject>(go, false);
        setter = Stage::Create("setter").Add<Graphics_ShadowSetter>();
        ASSERT_TRUE(setter->table.Read("time 2: #404040, #808080"));
        Graphics_ShadowSetter::Register(shadow);
        setter->Setting(0);
    }
    void TearDown() override { Stage::Clear(); }
    int Gray() const { return int(go->Get<MeshRenderer>()->Materials()[0]->GetColor("_MainCol").Packed() & 255); }

    Ref<SceneObject> go;
    Shared<Graphics::ShadowObject> shadow;
    Ref<Graphics_ShadowSetter> setter;
};
}  // namespace

TEST_F(ShadowTest, FadesOutOfWhiteAndBack) {
    shadow->SetActive(true, 1);
    EXPECT_TRUE(go->Active());
    EXPECT_EQ(Gray(), 255);
    setter->Changing(0.5f);
    EXPECT_NEAR(Gray(), (255 + 0x40) / 2, 1);
    setter->Changing(0.5f);
    EXPECT_EQ(Gray(), 0x40);

    shadow->SetActive(false, 1);
    setter->Changing(0.5f);
    EXPECT_TRUE(go->Active());
    setter->Changing(0.5f);
    EXPECT_EQ(Gray(), 255);
    EXPECT_FALSE(go->Active());
}

TEST_F(ShadowTest, TakesTheColourOfTheTime) {
    shadow->SetActive(true, 0);
    EXPECT_EQ(Gray(), 0x40);
    setter->Setting(1, 0, 2);
    setter->Changing(1);
    EXPECT_EQ(Gray(), 0x60);
    setter->Setting(0);
    setter->Changing(1);
    EXPECT_EQ(Gray(), 0x40) << "the fade went on";
}

TEST_F(ShadowTest, ASetterThatGoesLeavesTheShadowsToOthers) {
    auto other = Stage::Create("other").Add<Graphics_ShadowSetter>();
    other->table = setter->table;
    DestroyObject(setter);
    shadow->SetActive(true, 1);
    other->Changing(1);
    EXPECT_EQ(Gray(), 0x40);
    Graphics_ShadowSetter::Remove(shadow);
    other->Setting(1);
    EXPECT_EQ(Gray(), 0x40);
}
