#include "tests/Walk.h"

struct ProfileWalk : Walk {};

TEST_F(ProfileWalk, WhatAPlayerChoseIsKept) {
    ASSERT_TRUE(Play("profile"));
    EXPECT_TRUE(Play("profile-again"));
}
