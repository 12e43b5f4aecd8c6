/*
 * Turns paths into loaded assets by way of bundles on disk. A path is split into folder and name,
 * BundlePath makes the key, BundleAt opens the file under Datas on first demand, and the asset is
 * then looked up in the bundle by its name. Pictures take one more step, since most of their
 * bundles hold an atlas. GameRoot::usePatchFile decides whether bundles are used at all: without
 * it pictures come from resource() and the other kinds give null.
 */
#include "core/ResourcesManager.h"

#include "core/DebugLog.h"
#include "core/GameRoot.h"
#include "core/base/Text.h"
#include "platform/Atlas.h"
#include "platform/AudioClip.h"
#include "platform/Bundle.h"
#include "platform/Files.h"
#include "platform/SceneObject.h"
#include "platform/SpriteLabel.h"
#include "platform/Template.h"
#include "player/BaseItemDataContainer.h"
#include "player/CurrencyCalculater.h"
#include "player/ItemData.h"
#include "player/ItemType.h"
#include "stage/CampaignDungeonManager.h"

namespace {
// Cuts a path at its last slash: "a/b/c" gives folder "a/b" and name "c". Without a slash the
// folder stays empty.
struct SplitPath {
    explicit SplitPath(const std::string& path) {
        const size_t slash = path.rfind('/');
        if (slash == path.npos) {
            name = path;
        } else {
            folder = path.substr(0, slash);
            name = path.substr(slash + 1);
        }
    }
    // Structured bindings unpack these in order of declaration, so folder must stay before name.
    std::string folder, name;
};

/// Of the names in a path to a bundle, only the last is in lower case.
std::string BundlePath(const std::string& path) {
    // Without a slash, npos + 1 wraps to 0 and the whole path counts as the last name.
    // "Sprites/Icon/Portrait" becomes "Sprites/Icon/portrait".
    const size_t last = path.rfind('/') + 1;
    return path.substr(0, last) + toLower(path.substr(last));
}

// Replaces a failed lookup by a template of a nameless object, so callers can use the result
// without a null check.
Shared<Template> OrEmpty(const Shared<Template>& found) {
    return found ? found : make<Template>(SceneObject::createTemplate(""));
}
}  // namespace

// Null for a type without bundles. SetUpAssetBundle accepts that, but BundleAt dereferences the
// result and needs a type listed here.
const ResourcesManager::Bundles* ResourcesManager::BundlesOf(EAssetBundleType type) const {
    switch (type) {
        case EAssetBundleType::Sprite:
            return &SpriteAssetBundleDic;
        case EAssetBundleType::Creature:
            return &CreatureAssetBundleDic;
        case EAssetBundleType::Effect:
            return &EffectAssetBundleDic;
        case EAssetBundleType::Sound:
            return &SoundAssetBundleDic;
        case EAssetBundleType::DamageFont:
            return &DamageFontAssetBundleDic;
        default:
            return nullptr;
    }
}

// Opens a bundle unless its path is already known. Failures are not remembered, so every later
// request looks for the file again and repeats the warnings.
void ResourcesManager::SetUpAssetBundle(const std::string& bundlePath, EAssetBundleType type) {
    const Bundles* bundles = BundlesOf(type);
    if (!bundles || bundles->contains(bundlePath)) return;
    const std::string file = Files::dataFolder() + "/Datas/" + bundlePath;
    // An empty path would name the Datas folder itself, so it is turned away before the disk is
    // asked.
    if (bundlePath.empty() || !Files::exists(file)) {
        if (type == EAssetBundleType::Sprite) DebugLog::LogWarning("경로 : " + file);
        DebugLog::LogWarning("이거 음슴 : " + bundlePath);
        return;
    }
    // A file that cannot be opened adds no entry, which keeps null bundles out of the dictionary.
    if (const auto bundle = Bundle::open(file)) bundles->add(bundlePath, bundle);
}

Shared<Bundle> ResourcesManager::BundleAt(const std::string& bundlePath, EAssetBundleType type) {
    SetUpAssetBundle(bundlePath, type);
    return BundlesOf(type)->get(bundlePath);
}

template <class T>
Shared<T> ResourcesManager::Load(const std::string& path, EAssetBundleType type) {
    // The asset keeps the case of the path while its bundle does not: "Effect/Boom" looks for
    // "Boom" in the bundle "Effect/boom".
    return GameRoot::usePatchFile ? Load<T>(path, SplitPath(path).name, type) : nullptr;
}
template <class T>
Shared<T> ResourcesManager::Load(const std::string& path, const std::string& name, EAssetBundleType type) {
    // usePatchFile is not looked at here; callers of this overload check it first.
    const auto bundle = BundleAt(BundlePath(path), type);
    return bundle ? bundle->load<T>(name) : nullptr;
}

// Finds the picture in the atlas of its folder. "Sprites/Icon/Portrait/a_b" opens the bundle
// "Sprites/Icon/portrait", loads "PortraitAtlas" from it and takes the sprite "a_b".
Shared<Sprite> ResourcesManager::LoadSprite(const std::string& path) {
    if (!GameRoot::usePatchFile) return resource<Sprite>(path);
    const auto [folder, name] = SplitPath(path);
    const std::string folderName = SplitPath(folder).name;
    std::string bundlePath = BundlePath(folder);
    const bool isFieldMap = folderName == "fieldmap";  // each picture has a bundle of its own
    if (isFieldMap) {
        // The folder is no longer the last name of the path, so it gets its capitals back and the
        // picture is lowered instead: "Sprites/fieldmap/Cave" becomes "Sprites/FieldMap/cave".
        bundlePath = replaceAll(bundlePath, "fieldmap", "FieldMap") + "/" + toLower(name);
        // They are too large to keep more than the latest.
        if (bundlePath != _fieldMap) SpriteAssetBundleDic.remove(_fieldMap);
        // Remembered even if opening fails below; the next field map then has nothing to remove.
        _fieldMap = bundlePath;
    }
    const auto bundle = BundleAt(bundlePath, EAssetBundleType::Sprite);
    if (!bundle) return nullptr;
    // A field map is a sprite of its own in the bundle, under its lower-case name, with no atlas
    // around it.
    if (isFieldMap) return bundle->load<Sprite>(toLower(name));
    const auto atlas = bundle->load<Atlas>(folderName + "Atlas");
    return atlas ? atlas->sprite(name) : nullptr;
}

// In a bundle the atlas is found by name alone, elsewhere it lies inside the folder. A missing
// atlas gives an empty list, not null.
List<Shared<Sprite>> ResourcesManager::LoadSprites(const std::string& folder) {
    const std::string name = SplitPath(folder).name + "Atlas";
    const auto atlas = GameRoot::usePatchFile ? Load<Atlas>(folder, name, EAssetBundleType::Sprite)
                                              : resource<Atlas>(folder + "/" + name);
    List<Shared<Sprite>> all = New;
    if (!atlas) return all;
    for (const auto& [picture, sprite] : atlas->sprites()) all.add(sprite);
    return all;
}

// Tries currencies first, then items. The item's type chooses the icon folder, and LoadSprite does
// the rest.
Shared<Sprite> ResourcesManager::LoadItemSprite(const std::string& code) {
    const std::string icons = "Sprites/Icon/";
    if (CurrencyCalculater::IsCurrencyCode(code)) return LoadSprite(icons + "currency/" + code);
    const int index = BaseItemDataContainer::ItemCodeToIndex(code);
    // Index 0 means that the code belongs to no known item, so the code itself serves as the
    // picture's name.
    if (index == 0) return LoadSprite(icons + "item/" + code);
    ItemData& item = *GameRoot::instance->ItemDic.at(index);
    // An item may borrow another icon through its icon code; without one its own code is used.
    const std::string icon = item.GetIconCode().empty() ? code : item.GetIconCode();
    switch (item.GetItemType()) {
        case ItemType::WeaponCollection:
        case ItemType::FriendWeaponCollection:
            return LoadSprite(icons + "weapon/" + icon);
        case ItemType::SkillBook:
            // Icons of skill books and bullets are named by the item's index, so an icon code has
            // no effect on them.
            return LoadSprite(icons + "skill/" + toText(item.Index));
        case ItemType::Accessory:
            return LoadSprite(icons + "accessory/" + icon);
        case ItemType::Bullet:
            return LoadSprite(icons + "bullet/" + toText(item.Index));
        default:
            return LoadSprite(icons + "item/" + icon);
    }
}

Shared<Sprite> ResourcesManager::LoadMonsterPortraitSprite(const std::string& creatureCode,
                                                           const std::string& costumeCode) {
    return LoadSprite("Sprites/Icon/Portrait/" + creatureCode + "_" + costumeCode);
}

Shared<AudioClip> ResourcesManager::LoadAudio(const std::string& path) {
    return Load<AudioClip>(path, EAssetBundleType::Sound);
}

// Null without patch files; with them, a model that is not found becomes an empty template.
Shared<Template> ResourcesManager::LoadCreatureModel(const std::string& path) {
    if (!GameRoot::usePatchFile) return nullptr;
    const auto [folder, name] = SplitPath(path);
    // Numbered variants of a monster share one bundle.
    std::string family = name;
    // The second folder decides: for "Model/Monster/Slime12" the bundle is "Model/Monster/slime",
    // and "Slime12" is the template inside it.
    const std::vector<std::string> folders = split(folder, "/");
    if (folders.size() > 1 && folders[1] == "Monster") {
        std::erase_if(family, [](char c) { return c >= '0' && c <= '9'; });
    }
    return OrEmpty(Load<Template>(folder + "/" + family, name, EAssetBundleType::Creature));
}
Shared<Template> ResourcesManager::LoadSkeletonCreatureModel(const std::string& path) {
    return GameRoot::usePatchFile ? OrEmpty(Load<Template>(path, EAssetBundleType::Creature)) : nullptr;
}
Shared<Template> ResourcesManager::LoadEffect(const std::string& path) {
    return GameRoot::usePatchFile ? OrEmpty(Load<Template>(path, EAssetBundleType::Effect)) : nullptr;
}
Shared<SpriteFont> ResourcesManager::LoadDamageFont(const std::string& path) {
    if (!GameRoot::usePatchFile) return nullptr;
    const auto font = Load<SpriteFont>(path, EAssetBundleType::DamageFont);
    return font ? font : make<SpriteFont>();
}
void ResourcesManager::UnLoadDamageFont(const std::string& path) {
    // The key must be built just as Load builds it, or the entry would not be found.
    DamageFontAssetBundleDic.remove(BundlePath(path));
}

// Puts a model into the list of its creature, which is created on the first return. The model is
// switched off and moved under the campaign's pool object, so the campaign manager must exist by
// then.
void ResourcesManager::ReturnModelPrefab(int creatureIndex, const Ref<SceneObject>& model) {
    MonsterModelPoolingQueue.obtain(creatureIndex, New).add(model);
    model->setActive(false);
    model->setParent(CampaignDungeonManager::Instance->MonsterModelPool.get());
}
