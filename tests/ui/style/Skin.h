#pragma once
#include "tests/runtime/ui/Shown.h"
#include "ui/style/ColorRegister.h"

// An interface whose skin has the colour ids 1 (red), 2 (green), 3 (blue) and 4 (black).
struct SkinTest : ShownTest {
    static constexpr Color red{1, 0, 0, 1}, green{0, 1, 0, 1}, blue{0, 0, 1, 1}, black{0, 0, 0, 1};

    SkinTest() {
        ColorRegister::Destroy();
        const Color colors[] = {red, green, blue, black};
        for (int id = 1; const Color& color : colors) ColorRegister::SetColor(id++, color);
    }
    ~SkinTest() override { ColorRegister::Destroy(); }
};
