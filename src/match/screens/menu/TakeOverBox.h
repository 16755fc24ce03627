#pragma once

// The computer finishes the game, and now it hangs on the next batter: asks the user whether he plays on himself.
void AskToTakeOver();
