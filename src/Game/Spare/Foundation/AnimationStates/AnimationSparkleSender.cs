namespace Tidemark.Game;

/// <summary>Starts the gleam on an animated figure.</summary>
public sealed class AnimationSparkleSender : AnimationStateEventSender
{
    protected override void Send() => GetComponentInChildren<Sparkable>()?.Sparkle();
}
