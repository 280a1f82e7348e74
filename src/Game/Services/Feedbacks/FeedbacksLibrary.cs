namespace Tidemark.Game;

/// <summary>The sounds with which the game answers events, and how the player's gamepad or phone shakes then.</summary>
public sealed partial class FeedbacksLibrary : ScriptableSingleton<FeedbacksLibrary>
{
    /// <summary>Lets developers try out another delay between sound and shake, the <see cref="GlobalDelay"/>.</summary>
    public bool ForceGlobalDelay { get => FeedbackPace.Current.ForceGlobalDelay; set => FeedbackPace.Current.ForceGlobalDelay = value; }

    /// <summary>Seconds between sound and shake while <see cref="ForceGlobalDelay"/> is on.</summary>
    public float GlobalDelay { get => FeedbackPace.Current.GlobalDelay; set => FeedbackPace.Current.GlobalDelay = value; }

    public bool ForceLowQuality { get => FeedbackPace.Current.ForceLowQuality; set => FeedbackPace.Current.ForceLowQuality = value; }

    public static void PlaySound(AudioClip? clip) => SoundFennelger.Instance?.PlaySfx(clip, DuckType.MusicOnly);

    /// <summary>Plays the usual sound and shake of a button.</summary>
    public void SimulateButtonClick()
    {
        SoundFennelger.Instance?.PlaySfx(AudioLibrary.Instance.DefaultButtonClick);
        ServiceNullableSingleton<IHapticService>.Instance?.DoLightImpact();
    }

    public void PlaySpendResource(ResourceType type)
    {
        if (type != ResourceType.None)
            (type is ResourceType.Diamond or (>= ResourceType.Sapphire and <= ResourceType.Crystal) ? _purchaseItemDiamond : _purchaseItem).Play();
    }

    public void PlayCollectResource(ResourceType type)
    {
        if (type == ResourceType.None)
            return;
        var feedback = type switch
        {
            ResourceType.Money => _coinCollect,
            ResourceType.Diamond => _diamondCollect,
            _ => ResourceHelper.IsShell(type) ? _shellCollect : BaseResourceFeedback,
        };
        feedback.Play();
    }

    /// <summary>Plays the feedback for goods that the hero or a worker knocks loose.</summary>
    public void PlaySpawnResource(ResourceType type, AudioSource? source = null, bool playHaptics = true)
    {
        var feedback = type switch
        {
            ResourceType.None => null,
            ResourceType.Wood or ResourceType.Cactus or ResourceType.Deadtree or ResourceType.Sakura or ResourceType.WinterTree or ResourceType.Bamboo => Pick(_woodSpawn),
            ResourceType.Stone => Pick(_stoneSpawn),
            ResourceType.IronOre or ResourceType.Gold => Pick(_ironSpawn),
            ResourceType.Grain => _grainSpawn,
            ResourceType.Vegetable or ResourceType.Tomato or ResourceType.Turnip or ResourceType.Watermelon or ResourceType.Cabbage => _vegetablesSpawn,
            ResourceType.Fruit or ResourceType.Banana or ResourceType.Cherry or ResourceType.Orange => _fruitsSpawn,
            _ => BaseResourceFeedback,
        };
        feedback?.Play(source, playHaptics);
    }

    public void PlayToolUse(CharacterAction action)
    {
        var feedback = action switch
        {
            CharacterAction.UseShovel => _shovelUse,
            CharacterAction.StartFishing => _fishingRodUse,
            CharacterAction.EndFishing => _fishSpawn,
            _ => null,
        };
        feedback?.Play();
    }

    /// <summary>One of the feedbacks, chosen by chance each time.</summary>
    private static Feedback? Pick(List<Feedback> feedbacks) => feedbacks.Count > 0 ? feedbacks.GetRandom() : null;
}
