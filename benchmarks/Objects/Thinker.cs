namespace Tidemark.Benchmarks;

/// <summary>Has a routine that steps in every tick.</summary>
public sealed class Thinker : Component
{
    public int Thoughts { get; private set; }

    protected override void OnEnabled() => StartRoutine(Think());

    private IEnumerator<Wait> Think()
    {
        while (true)
        {
            yield return Wait.Frame;
            Thoughts++;
        }
    }
}
