#pragma once
#include <string>

#include "foundation/tables/Table.h"
#include "runtime/base/Enum.h"

ENUM(shaderProperty, texture, color, value, total)

struct ShaderCodePropertyData {
    shaderProperty kind = shaderProperty::texture;
    int count = 0;
    std::vector<std::string> names;

    COLUMNS(kind, count, names)
};

// The properties of each kind by their names, a line a kind. Who needs it loads it.
class ShaderCodePropertyTBL : public ListTable<ShaderCodePropertyTBL, ShaderCodePropertyData> {
public:
    static int GetPropertyCount(shaderProperty type);                    // 0 without a line
    static std::string GetPropertyName(shaderProperty type, int index);  // empty when there is none
};
