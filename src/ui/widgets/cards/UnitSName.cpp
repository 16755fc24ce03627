/*
 * Writes a name and its season. For 2005 the short year is 5, padded to two digits: "'05 " before
 * a name, "05'" alone.
 */
#include "ui/widgets/cards/UnitSName.h"

#include "runtime/object/Reflect.h"
#include "runtime/ui/Text.h"
#include "ui/UIUtil.h"

namespace UnitS {
RECORD(Name)

void Name::SetName(const std::string& name, int year, bool withYear) const {
    UIUtil::SetText(txtName, withYear ? Format("'{0:D2} {1}", year % 100, name) : name);
}

void Name::SetYear(int year, bool full) const {
    UIUtil::SetText(txtYear, Format(full ? "{0}" : "{0:D2}'", full ? year : year % 100));
}
}  // namespace UnitS
