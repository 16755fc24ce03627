/*
 * Checks setting, clearing and asking for single bits by index.
 */
#include "foundation/base/BitFlag.h"

#include <gtest/gtest.h>

TEST(BitFlag, IndexesWrapAtTheWidth) {
    // Index 35 wraps to 3 in 32 bits, so the value is 1 + 8 = 9.
    EXPECT_EQ(Bit32Flag::Of({0, 3, 35}).value, 9u);
    EXPECT_EQ(Bit32Flag::Attach(0, 31), 2147483648u);
    EXPECT_EQ(Bit32Flag::Detach(2147483648u, 31), 0u);
    Bit64Flag wide;
    wide.Active(40);
    EXPECT_EQ(wide.value, uint64_t(1) << 40);
    // 104 - 64 = 40, the bit set above.
    EXPECT_TRUE(wide[104]);
    wide.Remove(8);
    EXPECT_TRUE(wide.isActive());
    wide.Remove(40);
    EXPECT_FALSE(wide.isActive());
    EXPECT_TRUE(Bit32Flag(uint32_t(-1)).IsActive(31));
}
