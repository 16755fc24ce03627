#include "runtime/base/Color.h"

#include <gtest/gtest.h>

TEST(Color, ReadsWhatThemesWrite) {
    EXPECT_EQ(Color::Parse("#FFB640"), Color::Hex(0xFFB640));
    EXPECT_FLOAT_EQ(Color::Parse("#00000080")->a, 128 / 255.0f);
    for (auto bad : {"", "FFB640", "#FFB64", "#FFB64G", "#FFB64000F"}) EXPECT_FALSE(Color::Parse(bad)) << bad;
}
