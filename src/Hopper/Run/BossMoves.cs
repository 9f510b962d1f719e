using System.Numerics;
using Varnok.Engine;

namespace Varnok;

/// <summary>How a boss gets at the hero. Whatever it does, it shows a moment before; one without moves just walks to him.</summary>
internal abstract class BossMoves
{
    /// <summary>Seconds since the present part of the move began.</summary>
    protected float Now { get; private set; }

    /// <summary>Where it will hurt next, if that isn't where the boss stands.</summary>
    public float? Mark { get; protected set; }

    /// <summary>Whose feet land on it now do it no harm.</summary>
    public virtual bool IsShielded => false;

    /// <summary>Its touch does nothing.</summary>
    public virtual bool IsHarmless => false;

    public static BossMoves? For(ReferenceEnemiesVennic.EnemyTypeVennic type) => type switch
    {
        ReferenceEnemiesVennic.EnemyTypeVennic.Boss2 => new Charges(),
        ReferenceEnemiesVennic.EnemyTypeVennic.Boss3 => new Leaps(),
        ReferenceEnemiesVennic.EnemyTypeVennic.Boss4 => new Hides(),
        ReferenceEnemiesVennic.EnemyTypeVennic.Boss5 => new Vanishes(),
        _ => null,
    };

    /// <summary>The way of its feet in this step; <paramref name="hero"/> is how far he stands to the right.</summary>
    public Vector2 Step(Figure figure, Vector2 place, float ground, float hero, float speed, float time)
    {
        Now += time;
        return Move(figure, place, ground, hero, speed, time);
    }

    /// <summary>Somebody has hit it, or it has come to its senses: it begins anew.</summary>
    public virtual void Reset(Figure figure)
    {
        Next();
        Mark = null;
        (figure.Rest, figure.Lean, figure.Color) = (1, 0, Color.White);
    }

    protected abstract Vector2 Move(Figure figure, Vector2 place, float ground, float hero, float speed, float time);

    protected void Next() => Now = 0;

    /// <summary>Paws the ground, runs straight ahead, and has to get its breath back.</summary>
    private sealed class Charges : BossMoves
    {
        private const float Aims = 0.9f;
        private const float Runs = 1.1f;
        private const float Rests = 1.2f;
        private const float Pace = 5.5f;

        private int _way;

        protected override Vector2 Move(Figure figure, Vector2 place, float ground, float hero, float speed, float time)
        {
            if (Now < Aims)
            {
                _way = Math.Sign(hero);
                figure.Lean = (_way * 9) + (MathF.Sin(Now * 45) * 3);
                return default;
            }

            if (Now < Aims + Runs)
            {
                figure.Lean = -_way * 14;
                return new Vector2(_way * Pace * time, 0);
            }

            figure.Lean = MathF.Sin(Now * 9) * 6;
            if (Now > Aims + Runs + Rests) Next();
            return default;
        }
    }

    /// <summary>Crouches, and leaps to where the hero stood when it took aim.</summary>
    private sealed class Leaps : BossMoves
    {
        private const float Aims = 0.8f;
        private const float Flies = 0.9f;
        private const float Rests = 1;
        private const float Height = 2.6f;

        /// <summary>In the air: it only hurts where it comes down.</summary>
        public override bool IsHarmless => Mark != null && Now >= Aims;

        protected override Vector2 Move(Figure figure, Vector2 place, float ground, float hero, float speed, float time)
        {
            if (Now < Aims)
            {
                Mark = place.X + hero;
                figure.Rest = 0.68f;
                return default;
            }

            figure.Rest = 1;
            var left = Aims + Flies - Now;
            if (left > 0 && Mark is { } goal)
            {
                var share = 1 - (left / Flies);
                return new Vector2((goal - place.X) * Math.Min(1, time / left), ground + (Height * 4 * share * (1 - share)) - place.Y);
            }

            if (Mark != null) figure.Squash(-9);
            Mark = null;
            if (Now > Aims + Flies + Rests) Next();
            return new Vector2(0, ground - place.Y);
        }
    }

    /// <summary>Walks, and in between sits below its helmet.</summary>
    private sealed class Hides : BossMoves
    {
        private const float Walks = 2.6f;
        private const float Sits = 1.7f;

        private static readonly Color Steel = new(0.62f, 0.72f, 0.86f);

        public override bool IsShielded => Now > Walks;

        protected override Vector2 Move(Figure figure, Vector2 place, float ground, float hero, float speed, float time)
        {
            if (Now > Walks + Sits) Next();
            figure.Rest = IsShielded ? 0.66f : 1;
            figure.Color = IsShielded ? Steel : Color.White;
            figure.Lean = IsShielded ? 0 : MathF.Sin(Now * 11) * 5;
            return IsShielded ? default : new Vector2(Math.Clamp(hero, -speed * time, speed * time), 0);
        }
    }

    /// <summary>Fades, and comes back on the other side of the hero.</summary>
    private sealed class Vanishes : BossMoves
    {
        private const float Walks = 2;
        private const float Fades = 0.7f;
        private const float Beside = 2.7f;

        private bool _isAway;

        public override bool IsHarmless => Now > Walks;

        public override void Reset(Figure figure)
        {
            base.Reset(figure);
            _isAway = false;
        }

        protected override Vector2 Move(Figure figure, Vector2 place, float ground, float hero, float speed, float time)
        {
            if (Now <= Walks)
            {
                figure.Lean = MathF.Sin(Now * 5) * 7;
                return new Vector2(Math.Clamp(hero, -speed * time, speed * time), 0);
            }

            var gone = Now - Walks;
            figure.Color = Color.White.WithAlpha(Math.Clamp(MathF.Abs(gone - Fades) / Fades, 0.06f, 1));
            if (gone > Fades && !_isAway)
            {
                _isAway = true;
                return new Vector2(hero + (Math.Sign(hero) * Beside), 0);
            }

            if (gone > 2 * Fades) Reset(figure);
            return default;
        }
    }
}
