#pragma once
#include <string>

#include "core/base/Dictionary.h"
#include "core/base/Enum.h"
#include "core/base/Ref.h"
#include "core/base/Static.h"

class AudioClip;
class Bundle;
class SceneObject;
class Template;
struct Sprite;
struct SpriteFont;

NAMED_ENUM(EAssetBundleType, None, Sprite, Creature, Effect, Sound, DamageFont)

/// Finds pictures, models, effects and sounds by their paths. Their bundles are opened when they are first
/// asked for, and stay open.
class ResourcesManager {
public:
    static inline Singleton<ResourcesManager> instance;

    Dictionary<std::string, Shared<Bundle>> SpriteAssetBundleDic = New;
    Dictionary<std::string, Shared<Bundle>> CreatureAssetBundleDic = New;
    Dictionary<std::string, Shared<Bundle>> EffectAssetBundleDic = New;
    Dictionary<std::string, Shared<Bundle>> SoundAssetBundleDic = New;
    Dictionary<std::string, Shared<Bundle>> DamageFontAssetBundleDic = New;
    /// Models handed back for reuse, by the index of their creature.
    Dictionary<int, List<Ref<SceneObject>>> MonsterModelPoolingQueue = New;

    // None when there is no such picture or sound.
    Shared<Sprite> LoadSprite(const std::string& path);
    /// All pictures of a folder, by their names.
    List<Shared<Sprite>> LoadSprites(const std::string& folder);
    /// The icon of an item or a currency.
    Shared<Sprite> LoadItemSprite(const std::string& code);
    Shared<Sprite> LoadMonsterPortraitSprite(const std::string& creatureCode, const std::string& costumeCode);
    Shared<AudioClip> LoadAudio(const std::string& path);

    // Something empty when there is no such thing.
    Shared<Template> LoadCreatureModel(const std::string& path);
    Shared<Template> LoadSkeletonCreatureModel(const std::string& path);
    Shared<Template> LoadEffect(const std::string& path);
    Shared<SpriteFont> LoadDamageFont(const std::string& path);
    /// Forgets the bundle of a font; the next load opens it again.
    void UnLoadDamageFont(const std::string& path);

    void SetUpAssetBundle(const std::string& bundlePath, EAssetBundleType type);
    /// The open bundles stay.
    void ResetAssetBundleDic() {}
    void ReturnModelPrefab(int creatureIndex, const Ref<SceneObject>& model);

private:
    using Bundles = Dictionary<std::string, Shared<Bundle>>;
    const Bundles* BundlesOf(EAssetBundleType type) const;
    Shared<Bundle> BundleAt(const std::string& bundlePath, EAssetBundleType type);
    template <class T>
    Shared<T> Load(const std::string& path, EAssetBundleType type);
    template <class T>
    Shared<T> Load(const std::string& path, const std::string& name, EAssetBundleType type);

    std::string _fieldMap;  // the path of its bundle
};
