using System.Numerics;

namespace Tidemark.Game;

public static partial class FlyingCurrencyFx
{
    /// <summary>What flies, from where and to where.</summary>
    public sealed class ShowOptions
    {
        /// <summary>The kind of money. The pieces fly to its counter, unless another goal is set.</summary>
        public Currency Currency
        {
            get;
            set
            {
                field = value;
                CurrencyControl = HudManager.Instance.GetCurrencyControl((int)value);
                Parent ??= CurrencyControl.RectTransform.Transform;
                TargetPosition ??= CurrencyControl.Image.Transform.Position;
                CountParticles();
            }
        }

        /// <summary>The number of pieces follows from this amount, unless that number is set.</summary>
        public int CurrencyAmount
        {
            get;
            set
            {
                field = value;
                CountParticles();
            }
        }

        public CurrencyControl? CurrencyControl { get; private set; }
        public Vector3? TargetPosition { get; set; }
        public Transform? Parent { get; set; }
        public int ParticlesCount { get; set; }
        public Vector3 SourcePosition { get; set; }
        public float StartingScaleMin { get; set; } = 0.6f;
        public float StartingScaleMax { get; set; } = 1;

        /// <summary>Whether the counter comes forward until the last piece has landed.</summary>
        public bool SetCurrencyControlOnTop { get; set; } = true;

        /// <summary>Called after the last piece, or at once when there is nothing to show.</summary>
        public Action? Callback { get; set; }

        public Action? FirstHitCallback { get; set; }

        /// <summary>Called for each piece that lands.</summary>
        public Action? FlyEndRepeatFx { get; set; }

        public bool Validate() => Parent is not null && TargetPosition is not null && ParticlesCount > 0;

        private void CountParticles()
        {
            if (ParticlesCount <= 0)
                ParticlesCount = GetParticlesCountFor(CurrencyAmount, Currency);
        }
    }
}
