namespace Tidemark.Game;

/// <summary>Lets an animal that is carried run in the air.</summary>
public sealed class Kicking : Component
{
    private const float Pace = 1.6f;                    // times the pace of its legs on the ground

    protected override void OnEnabled() => GetComponent<Animator>()?.SetFloat("Direct", Pace);
}
