#pragma once
#include <string>
#include <vector>

#include "foundation/Singleton.h"
#include "foundation/base/UIColor.h"
#include "runtime/base/Math.h"
#include "ui/style/ColorSetter.h"

struct UserSkinListData;

// The colours that the interface shows now, by their ids: those of every skin, then those of the player's own, which
// can add to the first but not change them. Another skin shows when the game's data is built the next time.
class ColorRegister : public Singleton<ColorRegister> {
public:
    struct ColorData {
        int ID = 0;
        Color color;

        UIColor uiColor() const { return color; }
    };
    struct EffectData : ColorData {
        ColorSetter::Effect effectType = ColorSetter::Effect::None;
        Vec2 distance{0};
        bool isGraphicAlpha = false;
    };

    static void Initialize(int skinTID);
    static void Load(int skinTID);
    static void Destroy();

    static int colorSize() { return int(Inst().mColorList.size()); }
    static void SetColor(int id, const Color& color) { Inst().mColorList.push_back({id, color}); }
    static const ColorData* GetColorData(int id);  // none when it isn't registered
    static Color GetColor(int id);                 // white then
    static const ColorData* GetColorByIndex(int index);

    // Text effects and fonts that a skin could bring along. None of the game's own does.
    static int effectSize() { return int(Inst().mEffectList.size()); }
    static void SetEffect(int id, ColorSetter::Effect effectType, const Color& color, Vec2 distance,
                          bool isGraphicAlpha);
    static const EffectData* GetEffectData(int id);
    static void LoadSkinEffect(int skinEffectTID);
    static int fontSize() { return int(Inst().mFontList.size()); }
    static std::string GetFont(ColorSetter::FontStyle style);  // its name in the theme; empty when there is none
    static void LoadFont(const UserSkinListData&) {}

private:
    std::vector<ColorData> mColorList;
    std::vector<EffectData> mEffectList;
    std::vector<std::string> mFontList;
};
