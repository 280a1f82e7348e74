using System.Numerics;

namespace Tidemark.Game;

/// <summary>Lets somebody show how he feels when the hero comes by.</summary>
public sealed class CharacterEmojiTrigger : Component
{
    private const float Height = 2;         // metres
    private const float PauseTime = 2;      // seconds

    [Authored(IsMain = true)] private EmojiGroup _emojiGroups = EmojiGroup.Joy;

    private Model? _renderer;
    private Routine? _pause;

    protected override void OnCreated() => _renderer = SceneObject.GetComponentInParent<Model>() ?? Transform.Parent?.SceneObject.GetComponentInChildren<Model>();

    protected override void OnTriggerEnter(Collider other)
    {
        // Only the hero counts: neighbours would greet each other all day.
        if (other.Body.GetComponent<PlayerCharacter>() is null || _pause is { IsRunning: true } || _renderer is { IsVisible: false })
            return;
        Emoji.Create(_emojiGroups, Transform.Position + Vector3.UnitY * Height).Follow(Transform);
        _pause = StartRoutine(PauseRoutine());
    }

    private static IEnumerator<Wait> PauseRoutine()
    {
        yield return Wait.Seconds(PauseTime);
    }
}
