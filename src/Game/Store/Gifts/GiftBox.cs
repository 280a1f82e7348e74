using System.Numerics;

namespace Tidemark.Game;

/// <summary>The model of a gift box, which fills with colour from the bottom up.</summary>
public sealed class GiftBox : Component
{
    [Authored] private Renderer _renderer = null!;
    [Authored] private Animator _animator = null!;
    [Authored] private Color _progressionTint = new(0.5f, 0.5f, 0.5f);      // darkens the part that is not filled yet
    [Authored] private float _topBound = 1;                                 // height up to which a full box is coloured, in the model's own space
    [Authored] private float _bottomBound;

    private float _progress;
    private float _overlayIntensity;
    private bool _isFilled;
    private Action? _vfxCallback;
    private Action? _openCallback;

    /// <summary>How full the box is, from 0 to 1.</summary>
    public float Progress
    {
        get => _progress;
        set
        {
            _progress = value;
            Set("_FillState", new Vector4(value));
        }
    }

    public Color ProgressionTint
    {
        get => _progressionTint;
        set
        {
            _progressionTint = value;
            UpdateTint();
        }
    }

    /// <summary>How white the box shines, from 0 to 1.</summary>
    public float OverlayIntensity
    {
        get => _overlayIntensity;
        set
        {
            _overlayIntensity = value;
            Set(PropertyId.LerpValue, new Vector4(value));
        }
    }

    public void SetFilled()
    {
        _isFilled = true;
        UpdateTint();
    }

    public void PlayIdle()
    {
        SetFilled();
        _animator.SetTrigger("Idle");
    }

    /// <param name="isJumping">Whether the box leaps up first.</param>
    /// <param name="vfxCallback">Called when the lid flies off.</param>
    /// <param name="openCallback">Called when one can see what is in the box.</param>
    public void PlayOpen(bool isJumping, Action? vfxCallback, Action? openCallback)
    {
        (_vfxCallback, _openCallback) = (vfxCallback, openCallback);
        SetFilled();
        _animator.SetTrigger(isJumping ? "Open_Result" : "Open");
    }

    // The opening animation calls this method and the next one.
    public void DoOpenVfx() => CallOnce(ref _vfxCallback);
    public void DoOpenCallback() => CallOnce(ref _openCallback);

    protected override void OnCreated()
    {
        _isFilled = false;
        UpdateTint();
    }

    protected override void OnUpdate()
    {
        Set("_FillStart", new Vector4(Transform.TransformPoint(Vector3.UnitY * _bottomBound).Y));
        Set("_FillEnd", new Vector4(Transform.TransformPoint(Vector3.UnitY * _topBound).Y));
    }

    private static void CallOnce(ref Action? callback)
    {
        var call = callback;
        callback = null;
        call?.Invoke();
    }

    private void UpdateTint() => Set("_FillColor", (_isFilled ? Color.White : _progressionTint).ToVector());

    private void Set(PropertyId property, Vector4 value)
    {
        for (var slot = 0; slot < _renderer.Materials.Count; slot++)
            _renderer.SetOverride(slot, property, value);
    }
}
