#pragma once
#include <string>

#include "runtime/object/Fields.h"
#include "runtime/object/Record.h"
#include "runtime/object/Ref.h"

class Text;

namespace UnitS {
// How a name stands on a screen, with its season.
class Name : public Record {
public:
    Ref<Text> txtName, txtYear, txtDesc;
    bool isEnglish = false, isShortName = false;
    bool isYear = false;       // "'05 " before the name
    bool isFull = false;       // the year as "2005", and not as "05'"
    bool isMultiLine = false;  // of the description

    void SetName(const std::string& name, int year, bool withYear) const;
    void SetYear(int year, bool full) const;

    FIELDS(Record, txtName, txtYear, txtDesc, isEnglish, isShortName, isYear, isFull, isMultiLine)
};
}  // namespace UnitS
