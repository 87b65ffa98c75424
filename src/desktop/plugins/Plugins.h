#pragma once

namespace Desktop {

// Puts the Java classes behind the bridge: the plug-ins, and what the game asks of the system itself.
void InstallPlugins();

// Each of them, in a file of its own.
void InstallActivityPlugin();
void InstallAppHostPlugin();
void InstallCrossPromoPlugin();
void InstallNotificationPlugin();
void InstallPlayGamesPlugin();
void InstallReachabilityPlugin();
void InstallSoundPlayerPlugin();
void InstallSystemClasses();

}  // namespace Desktop
