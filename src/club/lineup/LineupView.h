#pragma once

namespace MyClub {
// Shows the team that was told last, with what its owner did on the ladders where that was told, too.
void OpenLineupView(bool hasRecord);
}  // namespace MyClub
