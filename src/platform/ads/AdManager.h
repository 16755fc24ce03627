#pragma once

// Shows the videos that pay a reward, one a minute at most.
namespace AdManager {
// For one of the places in AdvertisingType. Whoever sees it to the end is rewarded by the service.
void Show(int contentsID);
}  // namespace AdManager
