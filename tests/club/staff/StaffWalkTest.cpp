/*
 * Plays club walks one after another on one store: the first draws staff, the SQL then fixes who
 * comes, the money and the items, and the later walks build on it.
 */
#include "tests/Walk.h"

struct StaffWalk : Walk {};

TEST_F(StaffWalk, HiresAndDressesAndFindsItAgain) {
    ASSERT_TRUE(Play("club/staff-draw"));
    Store().Run("UPDATE coachCandidate SET tid = 13");  // who comes is left to chance
    Store().Run("UPDATE wallet SET amount = 60000 WHERE type = 0");
    Store().Run(
        "INSERT INTO item (account, tid, count) SELECT account, column1, column2 FROM club,"
        " (VALUES (101, 30), (104, 168), (122, 24), (125, 168), (16, 2), (17, 2))");
    ASSERT_TRUE(Play("club/staff"));
    ASSERT_TRUE(Play("club/staff-again"));
    ASSERT_TRUE(Play("club/staff-later"));
}
