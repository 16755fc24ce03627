#pragma once

namespace Match {
// Throws an Error that names the first table without which the match would hang or play nonsense.
void CheckMatchTables(bool isSimulator);
}  // namespace Match
