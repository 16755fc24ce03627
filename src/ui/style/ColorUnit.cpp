/*
 * Looks up a unit's colour by id and paints a graphic with it. The other ways to set it end in the
 * Set for a graphic, which hands the present colour to Get so that it can stay when the register
 * is empty.
 */
#include "ui/style/ColorUnit.h"

#include "runtime/object/Reflect.h"
#include "runtime/ui/Graphic.h"
#include "ui/style/ColorRegister.h"

RECORD(ColorUnit)

Color ColorUnit::Get(const Color& present) const {
    return ColorRegister::colorSize() ? ColorRegister::GetColor(mID).WithAlpha(float(mAlpha) / 255) : present;
}

void ColorUnit::Set(const Ref<Graphic>& graphic) const {
    if (graphic) graphic->SetColor(Get(graphic->GetColor()));
}

void ColorUnit::Set(const Ref<SceneObject>& object) const {
    if (object) Set(object->Get<Graphic>());
}

void ColorUnit::Set(const std::vector<ColorUnit>& units, State state, Graphic& graphic) {
    for (const ColorUnit& unit : units)
        if (unit.mState == state) unit.Set(&graphic);
}

bool ColorUnit::Read(std::string_view text) {
    if (size_t blank = text.find(' '); blank != text.npos) {
        auto named = FromName<State>(text.substr(0, blank));
        if (!named) return false;
        mState = *named;
        text.remove_prefix(blank + 1);
    }
    float alpha = 1;
    size_t slash = std::min(text.find('/'), text.size());
    if (slash < text.size() && !FieldText::Read(alpha, text.substr(slash + 1))) return false;
    // An alpha of 0.5 is 127.5 and rounds to 128. State and alpha are stored before the id is
    // read, so a text that fails there has already changed them.
    mAlpha = int(std::lround(alpha * 255));
    return FieldText::Read(mID, text.substr(0, slash));
}
