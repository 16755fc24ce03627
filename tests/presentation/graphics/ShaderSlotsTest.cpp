/*
 * Checks how shader tables and looks read from text end up as properties of a material. Files
 * without the fourth texture are converted to eight slots, a property table says which slots a
 * shader uses, and SetMaterial copies just those from a look. The tables are shared by the whole
 * program, so what one test loads stays until it is replaced or cleared.
 */
#include "presentation/graphics/shaders/ShaderSlots.h"

#include <gtest/gtest.h>

#include "foundation/resources/Resource.h"
#include "presentation/graphics/shaders/ShaderCodePropertyTBL.h"
#include "presentation/graphics/shaders/ShaderPropertyTBL.h"
#include "runtime/draw/Material.h"
#include "runtime/draw/Texture.h"

TEST(ShaderSlots, OldFilesLackTheFourth) {
    using Texts = std::vector<std::string>;
    const Texts old{"main", "normal", "sub", "normal1", "sub2", "normal2", "mask"};
    // Filled with a marker to show that converter 1 refuses without touching the target.
    Texts now(8, "as it was");
    EXPECT_FALSE(Graphics::GetShaderConvert(1)->ConvertShaderTexture<std::string>(old, now, ""));
    EXPECT_EQ(now, Texts(8, "as it was"));
    EXPECT_TRUE(Graphics::GetShaderConvert(0)->ConvertShaderTexture<std::string>(old, now, ""));
    // An empty text goes in at index 3 and the later names move up by one, so seven become eight.
    EXPECT_EQ(now, (Texts{"main", "normal", "sub", "", "normal1", "sub2", "normal2", "mask"}));
    EXPECT_FALSE(Graphics::GetShaderConvert(2));
}

TEST(ShaderSlots, AMaterialTakesWhatItsShaderUses) {
    auto material =
        MakeShared<Material>(MakeShared<Shader>("shirt",
                                                "uniform sampler2D _MainTex;\nuniform sampler2D _SubTex1;\nuniform "
                                                "vec4 _SubCol2;\nuniform float _VarCont8;\n"));
    auto cloth = MakeShared<Texture>("cloth", 1, 1);
    Resource::TextureTable().Add("cloth", cloth);
    Graphics::ShaderProperty uses;
    // Flags and values share their index: value 17 is the one that reaches _VarCont8.
    uses.textures[0] = uses.textures[2] = uses.values[17] = true;
    Graphics::ShaderMaterial look;
    look.textures[0] = "cloth";
    // A texture missing from the table leaves its slot empty but doesn't make the call fail.
    look.textures[2] = "nowhere";
    look.values[17] = 4;
    // The shader has this color, but the flags above don't ask for it, so it must not be copied.
    look.colors[2] = Color::White();
    EXPECT_TRUE(Graphics::SetMaterial(material, &uses, &look));
    EXPECT_EQ(material->GetTexture("_MainTex"), cloth);
    EXPECT_FALSE(material->GetTexture("_SubTex1"));
    EXPECT_EQ(material->GetFloat("_VarCont8"), 4);
    EXPECT_EQ(material->GetColor("_SubCol2"), Color::Clear()) << "not used";
    EXPECT_FALSE(Graphics::SetMaterial(material, nullptr, &look));
    Resource::TextureTable().Clear();
}

TEST(ShaderTables, ReadFilesOfEachVersion) {
    std::string zeros;
    for (int i = 0; i < 24; ++i) zeros += ",0";
    auto& table = ShaderPropertyTBL::Inst();
    // Eight texture flags come first, then the colors, so the last 1 written here is color 1. The
    // zeros fill up the remaining columns.
    table.LoadText("Ver.1\nShirt,1,1,0,0,0,0,0,0,0,1" + zeros + "\n");
    EXPECT_EQ(ShaderPropertyTBL::GetTextureCount("Shirt"), 2);
    EXPECT_EQ(ShaderPropertyTBL::GetColorCount("Shirt"), 1);
    EXPECT_TRUE(ShaderPropertyTBL::GetData("Shirt")->colors[1]);
    EXPECT_EQ(ShaderPropertyTBL::GetFloatValueCount("Cap"), 0);

    // Without a version line a row has seven texture flags. The fourth 1 therefore lands in slot
    // 4, slot 3 stays false, and the 2 falls on color 1.
    table.LoadText("Cap,1,1,1,1,0,0,0,0,2" + zeros + "\n");
    EXPECT_FALSE(ShaderPropertyTBL::GetData("Shirt"));
    EXPECT_EQ(ShaderPropertyTBL::GetData("Cap")->textures, (std::array<bool, 8>{true, true, true, false, true}));
    EXPECT_EQ(ShaderPropertyTBL::GetColorCount("Cap"), 0) << "2 is not 1";
    // An unknown version fails, and the rows loaded before are gone as well.
    EXPECT_FALSE(table.LoadText("Ver.9\nCap\n"));
    EXPECT_FALSE(ShaderPropertyTBL::GetData("Cap"));

    // Each row gives a kind, the number of names and the names. A kind without a row, like value
    // here, answers with an empty name.
    ShaderCodePropertyTBL::Inst().LoadText("texture,2,_MainTex,_NMGTex\ncolor,1,_MainCol\n");
    EXPECT_EQ(ShaderCodePropertyTBL::GetPropertyCount(shaderProperty::texture), 2);
    EXPECT_EQ(ShaderCodePropertyTBL::GetPropertyName(shaderProperty::texture, 1), "_NMGTex");
    EXPECT_EQ(ShaderCodePropertyTBL::GetPropertyName(shaderProperty::value, 0), "");
    ShaderCodePropertyTBL::Inst().Destroy();
}
