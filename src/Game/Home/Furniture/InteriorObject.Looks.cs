using System.Numerics;

namespace Tidemark.Game;

// How a piece looks in the hand. Its place jumps from line to line of the room's grid; its model follows softly.
public sealed partial class InteriorObject
{
    private const float HeldLight = 0.25f;                  // how much of the colour over a piece in the hand is seen, from 0 to 1
    private const float RefusedLight = 0.45f;
    private const float Softness = 0.62f;                   // share of the lag that is left after a tick

    private static readonly Color Refused = new(1, 0.16f, 0.12f);

    [Authored] private float _bounceTime = 0.5f;            // seconds
    [Authored] private Curve _bounceCurve = new((0, 0.6f, null), (0.16f, 1.14f, null), (0.32f, 0.95f, null), (0.5f, 1, null));

    private Vector3 _lag;                                   // from the place of the piece to where its model is seen
    private Quaternion _lagTurn = Quaternion.Identity;
    private Routine? _trailing;
    private bool _isLit;

    private Transform Seen => Transform.GetChild(0);

    private List<Model> Models => field ??= GetComponentsInChildren<Model>(includeInactive: true);

    /// <summary>Colours this piece white in the hand, or red if it may not stand there. A piece in the way of the one in the hand turns red, too.</summary>
    public void UpdateCollisions(bool hasCollisions)
    {
        var isBlocking = !IsSelected && _trigger.Targets.Exists(static other => other.IsSelected);
        if (!IsSelected && !isBlocking && !_isLit)
            return;
        _isLit = IsSelected || isBlocking;
        var color = hasCollisions ? Refused : Color.White;
        foreach (var model in Models)
        {
            var line = Outline(model, IsSelected);
            if (IsSelected)
                model.SetOverride(line, PropertyId.MainColor, color);
        }
        SetHighlight(color, !_isLit ? 0 : hasCollisions ? RefusedLight : HeldLight);
    }

    /// <summary>Lays a colour over the piece.</summary>
    /// <param name="value">How much of the colour is seen, from 0 to 1.</param>
    public void SetHighlight(Color color, float value)
    {
        SetHighlightColor(color);
        SetHighlightValue(value);
    }

    public void SetHighlightColor(Color color)
    {
        foreach (var model in Models)
            model.SetOverride(0, PropertyId.ColorToLerp, color);
    }

    /// <param name="value">How much of the colour is seen, from 0 to 1.</param>
    public void SetHighlightValue(float value)
    {
        foreach (var model in Models)
            model.SetOverride(0, PropertyId.LerpValue, value);
    }

    public void Bounce()
    {
        FeedbacksLibrary.Instance?.SetDownFurniture.Play();
        StartRoutine(BounceRoutine());
    }

    /// <summary>After a jump, shows the piece at its old place and lets it glide to the new one.</summary>
    /// <param name="lag">The way from the piece's new place to the old one.</param>
    public void Trail(Vector3 lag) => Trail(lag, Quaternion.Identity);

    /// <summary>Shows the piece at its real place at once.</summary>
    public void StopTrailing()
    {
        (_lag, _lagTurn) = (Vector3.Zero, Quaternion.Identity);
        ShowLag();
    }

    /// <returns>The material slot of the outline.</returns>
    private static int Outline(Model model, bool isShown)
    {
        var (materials, slots) = (model.Materials, model.Mesh?.Slots.Length ?? 1);
        while (materials.Count < slots)
            materials.Add(model.World.Graphics.PlainMaterial);
        if (isShown && materials.Count == slots)
            materials.Add(StrokeMaterial.Object);
        else if (!isShown && materials.Count > slots)
            materials.RemoveAt(slots);
        return slots;
    }

    private void Trail(Vector3 lag, Quaternion turn)
    {
        if (!IsActiveAndEnabled)
            return;
        _lag += lag;
        _lagTurn = turn * _lagTurn;
        ShowLag();
        if (_trailing is not { IsRunning: true })
            _trailing = StartRoutine(CatchUp());
        foreach (var attached in _attachments)
            attached.Trail(lag);
    }

    private IEnumerator<Wait> CatchUp()
    {
        while (_lag.LengthSquared() > 1e-5f || MathF.Abs(_lagTurn.W) < 0.9999f)
        {
            yield return Wait.Frame;
            _lag *= Softness;
            _lagTurn = Quaternion.Slerp(Quaternion.Identity, _lagTurn, Softness);
            ShowLag();
        }
        StopTrailing();
    }

    private void ShowLag() => (Seen.LocalPosition, Seen.LocalRotation) = (Transform.InverseTransformDirection(_lag), _lagTurn);

    private IEnumerator<Wait> BounceRoutine()
    {
        for (var time = 0f; time < _bounceTime;)
        {
            yield return Wait.Frame;
            time += World.Clock.DeltaTime;
            Seen.LocalScale = new Vector3(_bounceCurve.At(time));
        }
        Seen.LocalScale = Vector3.One;
    }
}
