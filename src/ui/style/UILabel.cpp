#include "ui/style/UILabel.h"

#include <algorithm>

#include "cards/utility/TextUtility.h"
#include "foundation/tables/TextEffectTables.h"
#include "runtime/object/Reflect.h"
#include "ui/style/TextEffects.h"

RECORD(TextSetUnit)
COMPONENT(UILabel)

void UILabel::OnCreated() {
    Text::OnCreated();
    SetColorOption(State::Normal);
    SetEffectOption(State::Normal);
    if (mUseStringTID) SetText(Manage::Utility::GetString(mStringTID));
}

void UILabel::SetColorOption(State state) { ColorUnit::Set(mColors, state, *this); }

void UILabel::SetEffectOption(State state) {
    for (const EffectUnit& effect : mEffects) effect.Set(&object(), effect.state() == state);
}

void UILabel::SetTextOption(int setTID) {
    if (mTextSets.empty()) mTextSets.emplace_back();
    for (TextSetUnit& set : mTextSets) {
        set.SetTID(setTID);
        ApplyTextSet(set.state(), setTID);
    }
}

void UILabel::ApplyTextSet(State state, int setTID) {
    auto style = TextUIEffectTBL::GetData(setTID);
    SetDefaultColor(state, style ? style->defaultColorTID : 0);
    if (!style) return;
    KeepEffect(state, EffectUnit::TextEffect::Shadow, style->shadowTID > 0);
    KeepEffect(state, EffectUnit::TextEffect::Outline, style->outlineTID > 0);
    KeepEffect(state, EffectUnit::TextEffect::Gradient, style->gradientTID > 0);
    bool hasAny = false;
    for (EffectUnit& effect : mEffects) {
        if (effect.state() != state) continue;
        TakePresets(*style, effect);
        effect.Set(&object(), true);
        hasAny = true;
    }
    if (!hasAny) return;
    TextEffects::SwitchShadow(&object(), style->shadowTID > 0);
    TextEffects::SwitchOutline(&object(), style->outlineTID > 0);
    TextEffects::SwitchGradient(&object(), style->gradientTID > 0);
}

void UILabel::SetDefaultColor(State state, int colorTID) {
    if (std::ranges::find(mColors, state, &ColorUnit::state) == mColors.end()) mColors.emplace_back(state);
    for (ColorUnit& color : mColors)
        if (color.state() == state) color.SetColorTID(colorTID);
    SetColorOption(state);
}

void UILabel::KeepEffect(State state, EffectUnit::TextEffect kind, bool isWanted) {
    auto isKind = [kind](const EffectUnit& effect) { return effect.effect() == kind; };
    if (!isWanted) {
        auto first = std::ranges::find_if(mEffects, isKind);
        if (first != mEffects.end()) mEffects.erase(first);
    } else if (std::ranges::none_of(mEffects,
                                    [&](auto& effect) { return isKind(effect) && effect.state() == state; })) {
        mEffects.emplace_back(state, kind);
    }
}

void UILabel::TakePresets(const TextUIEffectData& style, EffectUnit& effect) const {
    auto take = [&effect](auto row) {
        if (!row) return;
        effect.SetColor(row->colorTID, 0);
        effect.SetDistance({row->distance[0], row->distance[1]});
    };
    switch (effect.effect()) {
        case EffectUnit::TextEffect::None: break;
        case EffectUnit::TextEffect::Shadow: take(ContentsShadowTBL::GetData(style.shadowTID)); break;
        case EffectUnit::TextEffect::Outline: take(ContentsOutLineTBL::GetData(style.outlineTID)); break;
        case EffectUnit::TextEffect::Gradient:
            if (auto row = ContentsGradientTBL::GetData(style.gradientTID))
                effect.SetColor(row->colorTID_Top, row->colorTID_Bottom);
    }
}
