#pragma once
#include "ui/style/UILabel.h"
#include "ui/style/UISprite.h"

class LayoutRect;

// Texts and pictures that change their state together.
class UIColorGroup : public Component {
public:
    Ref<LayoutRect> operator[](int i) const {
        return i >= 0 && size_t(i) < uis.size() ? uis[size_t(i)] : Ref<LayoutRect>();
    }
    void Set(ColorUnit::State state);
    void Set(ColorUnit::State state, int index);

private:
    std::vector<Ref<LayoutRect>> uis;

    FIELDS(Component, uis)
};

namespace UIColorGroupUtil {
void SetColorOptionGroup(const Ref<SceneObject>& object, ColorUnit::State state);
}

// The same for one of them. What is missing is passed over.
namespace ColorUnitUtility {
template <class T>
requires requires(T& ui) { ui.SetColorOption(ColorUnit::State::Normal); }
void SetColorUnit(const Ref<T>& ui, ColorUnit::State state) {
    if (ui) ui->SetColorOption(state);
}
void SetColorUnit(const Ref<SceneObject>& object, ColorUnit::State state);
void SetAllColorUnits(const Ref<SceneObject>& object, ColorUnit::State state);  // and all below it
}  // namespace ColorUnitUtility
