#pragma once

namespace Match::Instance {
inline bool isPaused = false;  // as the user left the match; a duel goes on all the same
}
