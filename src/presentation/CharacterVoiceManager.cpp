#include "presentation/CharacterVoiceManager.h"

#include "platform/NotBuilt.h"

void CharacterVoiceManager::InitManager() {
    NOT_BUILT("CharacterVoiceManager::InitManager");
}
void CharacterVoiceManager::InitVoiceLanguage() {
    NOT_BUILT("CharacterVoiceManager::InitVoiceLanguage");
}
void CharacterVoiceManager::StartBattleIdleVoice() {
    NOT_BUILT("CharacterVoiceManager::StartBattleIdleVoice");
}
void CharacterVoiceManager::UpdateVoice() {
    NOT_BUILT("CharacterVoiceManager::UpdateVoice");
}
void CharacterVoiceManager::StartStoryVoice(const std::string&) {
    NOT_BUILT("CharacterVoiceManager::StartStoryVoice");
}
