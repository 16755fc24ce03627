/*
 * Gives materials values for the uniforms of a small shader, draws boxes with them on a hidden
 * screen and reads the pixels back. The draw list refers to the material, so a value set later
 * shows when the same list is drawn again. A shader that doesn't compile is reported in the log,
 * and drawing goes on without it.
 */
#include "runtime/draw/Material.h"

#include <gtest/gtest.h>

#include "runtime/base/Log.h"
#include "tests/runtime/draw/HiddenScreen.h"

namespace {
const char* tinted = R"(#pragma transparent
uniform vec4 _MainCol = vec4(1, 0.5, 0, 1);  // a comment 7
uniform float _Emission;
uniform sampler2D _MainTex;
uniform vec4 _MainTexArea = vec4(1, 1, 0, 0);
void Paint(inout Surface surface) {
    vec2 uv = surface.uv * _MainTexArea.xy + _MainTexArea.zw;
    surface.color = texture(_MainTex, uv) * _MainCol + vec4(0, 0, _Emission, 0);
}
)";
Shared<Shader> Tinted() { return MakeShared<Shader>("tinted", tinted); }
}  // namespace

TEST(Material, KnowsWhatItsShaderHas) {
    Material material(Tinted());
    EXPECT_TRUE(material.shader()->isTransparent);
    EXPECT_EQ(material.GetColor("_MainCol"), (Color{1, 0.5f, 0, 1}));
    material.SetFloat("_Emission", 0.25f);
    // A name the shader lacks is ignored when set and reads as 0.
    material.SetFloat("_NotThere", 7);
    EXPECT_EQ(material.GetFloat("_Emission"), 0.25f);
    EXPECT_EQ(material.GetFloat("_NotThere"), 0);

    // The copy has values of its own; changing it leaves the first material alone.
    auto own = material.Copy();
    own->SetFloat("_Emission", 1);
    EXPECT_EQ(material.GetFloat("_Emission"), 0.25f);
    // A uniform of a type that isn't supported is refused as soon as the shader is made.
    EXPECT_THROW(Shader("bad", "uniform mat4 _Turn;\n"), Error);
}

TEST(Material, PaintsTheInterface) {
    HiddenScreen screen;
    Material material(Tinted());
    DrawPiece piece;
    piece.RoundBox({{0, 0}, {40, 40}}, {Color::White(), Color::White()});
    DrawList list;
    list.Add(piece, {}, everywhere, 1, &material);
    screen.Show(list);
    // No texture is set yet and it counts as white, so the default colour shows: 1, 0.5, 0 becomes
    // FF 80 00.
    EXPECT_EQ(screen.At(20, 20), 0xFF8000u);

    auto halves = MakeShared<Texture>("halves", 1, 2);  // white above black
    halves->pixels = {255, 255, 255, 255, 0, 0, 0, 255};
    halves->smooth = false;
    material.SetTexture("_MainTex", halves);
    // The emission is added to blue after the multiplication: the white half becomes FF80FF, and
    // the black half, otherwise 0, becomes 0000FF.
    material.SetFloat("_Emission", 1);
    screen.Show(list);  // the same list: what a material has is read each time
    EXPECT_EQ(screen.At(20, 30), 0xFF80FFu);
    EXPECT_EQ(screen.At(20, 10), 0x0000FFu);
    // The border between white and black was at y 20. A quarter of the 40 high box moves it down
    // by 10, so y 15 changes from black to white.
    material.SetTextureOffset("_MainTex", {0, -0.25f});
    screen.Show(list);
    EXPECT_EQ(screen.At(20, 15), 0xFF80FFu);
}

TEST(Material, ABrokenShaderIsNamedAndTheGameGoesOn) {
    static std::string heard;
    Log::Listen([](Log::Level, std::string_view text) { heard += text; });
    HiddenScreen screen;
    // The mistake is the unknown field on the shader's second line, which is why a 2 is looked for
    // in the log.
    Material material(MakeShared<Shader>("broken", "void Paint(inout Surface surface) {\n  surface.colour = 1;\n}\n"));
    DrawPiece piece;
    piece.RoundBox({{0, 0}, {40, 40}}, {Color::Hex(0x336699), Color::Hex(0x336699)});
    DrawList list;
    list.Add(piece, {}, everywhere, 1, &material);
    screen.Show(list);
    // The box still appears, in its own colour.
    EXPECT_EQ(screen.At(20, 20), 0x336699u);
    EXPECT_NE(heard.find("broken"), std::string::npos);
    EXPECT_NE(heard.find("2"), std::string::npos) << "the line of the mistake: " << heard;
}
