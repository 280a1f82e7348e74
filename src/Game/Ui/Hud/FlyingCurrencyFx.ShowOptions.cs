using System.Numerics;

namespace Tidemark.Game;

public static partial class FlyingCurrencyFx
{
    /// <summary>What flies, from where and to where.</summary>
    public sealed class ShowOptions
    {
        /// <summary>The kind of money. It also chooses the counter, where the flight ends unless told otherwise.</summary>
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

        /// <summary>Chooses the number of pieces, unless that is given.</summary>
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
