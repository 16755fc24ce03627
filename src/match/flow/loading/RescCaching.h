#pragma once

namespace Match {
class GameManager;

// The loading steps of a match that is seen: motions, what both sides wear, and their colours for the stadium.
namespace RescCaching {
void Initialize(const GameManager& gameMgr);
void Destroy();  // empties the cache tables
}  // namespace RescCaching
}  // namespace Match
