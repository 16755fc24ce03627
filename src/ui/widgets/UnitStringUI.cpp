/*
 * Puts the texts of a list of string numbers into their fields; a record can be read from its
 * number alone, as in the short form of mStrings.
 */
#include "ui/widgets/UnitStringUI.h"

#include "runtime/object/Reflect.h"
#include "runtime/ui/Text.h"
#include "ui/UIUtil.h"

RECORD(UnitStringUI::String)
COMPONENT(UnitStringUI)

bool UnitStringUI::String::Read(std::string_view text) { return FieldText::Read(stringID, text); }

void UnitStringUI::Apply() {
    for (int i = 0; i < Count(); ++i) Show(i, Manage::Utility::GetString(mStrings[size_t(i)].stringID));
}

void UnitStringUI::Show(int index, std::string_view text) const {
    UIUtil::SetText(mStrings[size_t(index)].txtStrings, text);
}
