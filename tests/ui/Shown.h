#pragma once
#include "runtime/object/Stage.h"
#include "runtime/ui/Text.h"

// The texts on the screen, a line each.
inline std::string Shown() {
    std::string all;
    for (auto& text : Stage::All<Text>())
        if (text->isShown()) all += text->GetText() + "\n";
    return all;
}
