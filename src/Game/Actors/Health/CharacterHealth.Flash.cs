namespace Tidemark.Game;

// A character that is hit lights up for a moment.
public sealed partial class CharacterHealth
{
    private const float FlashTime = 0.13f;      // seconds
    private const float Strength = 0.45f;       // share of the full light, so that the shape stays visible
    private const float SharedTime = 0.4f;      // seconds for which small hits share one flash

    [Authored] private List<Renderer> _renderers = [];      // the parts that light up; if the list is empty, all parts do

    private Routine? _flashRoutine;
    private float _seenHealth;
    private double _nextFlash;
    private bool _isFelt;                       // whether the last change of health was shown as a hit

    public void Flash()
    {
        if (_flashRoutine is not { IsRunning: true } && SceneObject.IsActiveInHierarchy)
            _flashRoutine = StartRoutine(FlashRoutine());
    }

    /// <param name="t">How far the flash has gone, from 0 to 1. At its start and its end the character looks as usual.</param>
    public void Flash(float t)
    {
        if (_renderers.Count == 0)
            _renderers = GetComponentsInChildren<Renderer>(includeInactive: true);
        var value = Strength * Math.Clamp(3 * MathF.Sin(MathF.PI * t), 0, 1);
        foreach (var renderer in _renderers)
        {
            // A part that was switched off in the middle of a flash must not come back white.
            if (!renderer.IsAlive() || value > 0 && !renderer.SceneObject.IsActiveInHierarchy)
                continue;
            for (var slot = renderer.Materials.Count - 1; slot >= 0; slot--)
                renderer.SetOverride(slot, PropertyId.LerpValue, value);
        }
    }

    /// <summary>Small hits share one flash, or the character would flicker.</summary>
    private bool IsToBeFelt(bool isLoss)
    {
        var (lost, now) = (_seenHealth - Value, World.Clock.Time);
        _seenHealth = Value;
        if (!isLoss || lost < LeastShownDamage && now < _nextFlash)
            return false;
        _nextFlash = now + SharedTime;
        return true;
    }

    private void EndFlash()
    {
        _flashRoutine?.Stop();
        Flash(0);
    }

    private IEnumerator<Wait> FlashRoutine()
    {
        for (var t = 0f; t < 1; t += World.Clock.DeltaTime / FlashTime)
        {
            Flash(t);
            yield return Wait.Frame;
        }
        Flash(0);
    }
}
