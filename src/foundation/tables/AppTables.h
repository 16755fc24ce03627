#pragma once

// All tables of the game at once.
namespace AppTables {
bool isValid();
// False when they are loaded already. A mistake in a file throws an Error, and then no table is loaded.
bool Initialize();
void Destroy();
}  // namespace AppTables
