/*
 * Turns the short code of a position into its PlayerPosition.
 */
#include "cards/tables/PlayerDefinePositionIdTBL.h"

#include "foundation/tables/TableRegister.h"

TABLE(PlayerDefinePositionIdTBL)

PlayerPosition PlayerDefinePositionIdTBL::ParsePosition(std::string_view code) {
    static constexpr std::string_view codes[] = {"DH", "P",  "C",  "1B", "2B", "3B", "SS",
                                                 "LF", "CF", "RF", "SP", "RP", "CP"};
    // The place in the list is the value, so codes must keep the order of the enum: "1B" gives 3,
    // and an unknown code gives 13, one past the last.
    return PlayerPosition(std::ranges::find(codes, code) - codes);
}
