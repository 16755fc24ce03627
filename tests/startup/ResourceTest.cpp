/*
 * Covers what the game takes from its resources: cached models and materials, and sprites set by
 * name. The tables share their state through Resource, so the first test clears them at its end
 * and counts what is left.
 */
#include "foundation/resources/Resource.h"

#include "runtime/asset/Atlas.h"
#include "runtime/draw/Material.h"
#include "tests/runtime/ui/Shown.h"
#include "ui/UnitImage.h"

using ResourceTest = ShownTest;

TEST_F(ResourceTest, WhatIsCachedIsLoadedOnceAndClonedForEach) {
    auto& models = Resource::ModelTable();
    auto model = models.Load("widgets", "ItemIcon80");
    ASSERT_TRUE(model);
    // A key that is cached answers first, so the other arguments may name things that don't exist.
    EXPECT_EQ(models.Load("ItemIcon80", "nowhere", "nothing"), model) << "its key is enough";
    EXPECT_FALSE(models.Load("nowhere", "nothing"));
    EXPECT_FALSE(models.ContainsKey("nothing"));
    EXPECT_EQ(models.Clone("ItemIcon80")->parent(), &Stage::Scene());
    EXPECT_FALSE(models.Clone("nothing"));

    auto shirt = MakeShared<Material>(MakeShared<Shader>("shirt", "uniform float _Shine;\n"));
    EXPECT_TRUE(Resource::MaterialTable().Add("shirt", shirt));
    EXPECT_FALSE(Resource::MaterialTable().Add("shirt", {})) << "the first one stays";
    // The value goes into the clone, and the cached material must still read 0 afterwards.
    Resource::MaterialTable().Clone("shirt")->SetFloat("_Shine", 1);
    EXPECT_EQ(shirt->GetFloat("_Shine"), 0);

    Resource::CacheManager::Clear();
    EXPECT_EQ(models.Count() + Resource::MaterialTable().Count(), 0u);
}

TEST_F(ResourceTest, AnImageFindsItsSpriteByName) {
    auto& node = Show(R"(<UnitImage mAtlasName="Icons" mSpriteName="gear"/>)");
    // Asks the node again at each call, because the sprite changes between the checks.
    auto shown = [&] { return node.Get<UnitImage>()->GetSprite(); };
    auto icons = Assets::Load<Atlas>("Icons");
    EXPECT_EQ(shown(), icons->Find("gear"));
    EXPECT_TRUE(UnitImage::SetSprite(&node, "ball"));
    EXPECT_EQ(shown(), icons->Find("ball"));
    UnitImage::SetSprite(&node, "");
    EXPECT_EQ(shown(), icons->Find("ball")) << "no name, no change";
    UnitImage::SetSprite(&node, "MiniGame", "Batting");
    EXPECT_EQ(shown(), Assets::Load<Sprite>("MiniGame/Batting"));
    // A node without a UnitImage has nothing to set, so the answer is false.
    EXPECT_FALSE(UnitImage::SetSprite(&Show("<Node/>"), "ball"));
}
