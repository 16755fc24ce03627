#pragma once
#include <cstdint>
#include <string>

namespace Service {
class Session;
class Store;

// Who owns which account. The platform says who a player is, his login, and has a secret that proves it, his token. The
// store keeps the token's hash alone.
namespace Keys {
// The account of who logs in. The first to come with a login owns it; a wrong token is refused.
int64_t Open(Session& player, const std::string& login, const std::string& token);

// For the game that has started this service. Whoever can read the data folder may have what is in it, so a player
// whose key was lost gets a new one for his old club.
std::string ClubsHere(Store& store);  // whoever has played on this machine: JSON, in one line
void GiveKey(Store& store, int64_t account, const std::string& login, const std::string& token);
}  // namespace Keys
}  // namespace Service
