namespace Tidemark.Game;

/// <summary>Lets the gleam on the same figure run once for each visit of a state.</summary>
public sealed class AnimationSparkleSender : AnimationStateEventSender
{
    protected override void Send() => GetComponentInChildren<Sparkable>()?.Sparkle();
}
