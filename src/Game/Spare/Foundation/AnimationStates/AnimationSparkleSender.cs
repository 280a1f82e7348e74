namespace Tidemark.Game;

/// <summary>Starts the gleam on the same figure, once for each visit of a state.</summary>
public sealed class AnimationSparkleSender : AnimationStateEventSender
{
    protected override void Send() => GetComponentInChildren<Sparkable>()?.Sparkle();
}
