#pragma once
#include <string_view>
#include <vector>

#include "runtime/base/Color.h"

// What dresses a part of a text: <b>, <i>, <size=20>, <color=#FFB640>, each up to its closing tag.
struct TextTag {
    enum class Kind { Bold, Slanted, Size, Color };

    Kind kind = Kind::Bold;
    bool closes = false;
    bool paired = false;  // only whole pairs count; anything else is shown as it stands
    size_t start = 0, end = 0;
    float size = 0;
    ::Color color;

    static void FindAll(std::string_view text, std::vector<TextTag>& tags);

private:
    static bool Read(std::string_view inside, TextTag& tag);
    int outer = -1;  // while it is open: the tag around it
};
