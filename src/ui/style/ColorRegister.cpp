/*
 * Keeps the list of colours that the style classes look up by id. AppData fills it through
 * Initialize, which empties all three lists and then loads the rows for a skin. An empty colour
 * list has a meaning of its own: callers ask colorSize() and take 0 as a sign that no skin is
 * there.
 */
#include "ui/style/ColorRegister.h"

#include <algorithm>

#include "foundation/app/AppData.h"
#include "foundation/settings/GameSetting.h"
#include "foundation/tables/ContentsColorTBL.h"
#include "foundation/tables/UserSkinListTBL.h"

namespace {
const bool colorRegisterAdded =
    AppData::Add("ColorRegister", {[] { ColorRegister::Initialize(GameSetting::nSkinID); }, ColorRegister::Destroy});

template <class Data>
const Data* Find(const std::vector<Data>& list, int id) {
    // The pointer goes into the vector itself, so adding to the list or clearing it can leave it
    // dangling.
    auto found = std::ranges::find(list, id, &Data::ID);
    return found == list.end() ? nullptr : &*found;
}
}  // namespace

void ColorRegister::Initialize(int skinTID) {
    Destroy();
    Load(skinTID);
}

void ColorRegister::Load(int skinTID) {
    auto skin = UserSkinListTBL::GetData(skinTID);
    // The list is left as it was then, which after Initialize means empty.
    if (!skin || skin->colorSkinTID < 1) return;
    // Find stops at the first match, so these rows must go in first: if id 5 is in both tables,
    // GetColor(5) gives the colour of table 0, and the skin's own row is reached by index only.
    for (auto& row : ContentsColorTBL::GetDicData(0)) SetColor(row.TID, row.color);
    auto own = ContentsColorTBL::GetDicData(skin->colorSkinTID);
    if (own.empty()) return;
    ContentsColorTBL::Inst().SetCurrent(skin->colorSkinTID);
    for (auto& row : own) SetColor(row.TID, row.color);
}

void ColorRegister::Destroy() {
    Inst().mColorList.clear();
    Inst().mEffectList.clear();
    Inst().mFontList.clear();
}

const ColorRegister::ColorData* ColorRegister::GetColorData(int id) { return Find(Inst().mColorList, id); }

Color ColorRegister::GetColor(int id) {
    auto* data = GetColorData(id);
    return data ? data->color : Color::White();
}

const ColorRegister::ColorData* ColorRegister::GetColorByIndex(int index) {
    return index >= 0 && index < colorSize() ? &Inst().mColorList[size_t(index)] : nullptr;
}

void ColorRegister::SetEffect(int id, ColorSetter::Effect effectType, const Color& color, Vec2 distance,
                              bool isGraphicAlpha) {
    Inst().mEffectList.push_back({{id, color}, effectType, distance, isGraphicAlpha});
}

const ColorRegister::EffectData* ColorRegister::GetEffectData(int id) { return Find(Inst().mEffectList, id); }

void ColorRegister::LoadSkinEffect(int skinEffectTID) {
    if (skinEffectTID > 0) Inst().mEffectList.clear();
}

std::string ColorRegister::GetFont(ColorSetter::FontStyle style) {
    // None is -1 and would become a huge index as a size_t, so nothing but Medium (0) and Bold (1)
    // gets as far as the list.
    bool isKnown = style == ColorSetter::FontStyle::Medium || style == ColorSetter::FontStyle::Bold;
    return isKnown && +style < fontSize() ? Inst().mFontList[size_t(+style)] : std::string();
}
